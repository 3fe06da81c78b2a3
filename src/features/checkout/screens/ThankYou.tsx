import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useCloseUnless } from '#/core/hooks/useCloseUnless';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { imgUrls, navigationRoutes, screenWidth, stringConstants, typSound } from '#/core/vocabulary';
import { QuickInfoModal } from '#/features/delivery/components/QuickInfoModal';
import { logFailure } from '#/net';
import { playSound } from '#/platform/sound';
import { Image, MainButton, Text } from '#/ui';
import { leaveBagForShop } from '#/ui/organisms/ErrorScreen/errorScreens';
import { Celebration } from '../components/thankYou/Celebration';
import { confirmedOrders } from '../components/thankYou/confirmedOrders';
import { OrderCancelled, OrderCard, RefundCard } from '../components/thankYou/OrderCards';
import { Rating } from '../components/thankYou/Rating';
import { ScratchOverlay, ScratchTeaser } from '../components/thankYou/ScratchReward';
import { clubGold, clubHeaderHeight, thankYouPageStyles } from '../components/thankYou/ThankYouStyles';
import { completePurchase, readPurchase } from '../purchase';

const soundDelay = 1000;
const orderPlacedTime = 2000;
/** Long enough for the keyboard to open. */
const ratingScrollDelay = 700;

const chime = () => playSound(typSound).catch((error) => logFailure('Cannot play the sound file', error));

function PlacedOrder() {
  const store = useAppStore();
  const palette = usePalette();
  const styles = thankYouPageStyles(palette);
  const reviewSubmitted = useAppSelector((state) => state.userFeedback.reviewSubmitted);
  const [purchase] = useState(() => readPurchase(store.getState()));
  const [isOrderPlacedShown, setOrderPlacedShown] = useState(true);
  const [isScratchOverlayOpen, setScratchOverlayOpen] = useState(false);
  const [isCardCovered, setCardCovered] = useState(true);
  const [isQuickInfoOpen, setQuickInfoOpen] = useState(false);
  const [givenRating, setGivenRating] = useState(0);
  const list = useRef<ScrollView>(null);

  useEffect(() => completePurchase(purchase, store), [purchase, store]);
  useTimeout(chime, soundDelay);
  useTimeout(() => setOrderPlacedShown(false), orderPlacedTime);

  useEffect(() => {
    if (!givenRating) return;
    const timer = setTimeout(() => list.current?.scrollToEnd(), ratingScrollDelay);
    return () => clearTimeout(timer);
  }, [givenRating]);

  const { isMember, coins } = purchase;
  const { shipping, refunded, isAllOutOfStock } = confirmedOrders(purchase.confirmation);
  const images = Object.fromEntries(purchase.lines.map((line) => [line.product_id, line.preview_image]));

  const openScratchCard = () => {
    list.current?.scrollTo({ y: 0 });
    setScratchOverlayOpen(true);
  };
  const reveal = () => {
    chime();
    setCardCovered(false);
    addFirebaseEvent(eventName.typ_redeem_scratchcard);
  };

  const title = (
    <Text
      variant="textBold21"
      uppercase
      accessibilityRole="header"
      style={isMember ? styles.onDark : styles.onLight}
    >
      {stringConstants.orderLocked}
    </Text>
  );
  const header = isMember ? (
    <View style={[styles.header, styles.clubHeader]}>
      <Image
        uri={imgUrls.typPageQueltoXBanner}
        width={screenWidth}
        height={clubHeaderHeight}
        resizeMode="cover"
        style={styles.clubBackground}
      />
      {title}
      <View style={isScratchOverlayOpen && styles.hidden}>
        <ScratchTeaser coins={coins} isCovered={isCardCovered} onOpen={openScratchCard} />
      </View>
      <Text variant="textRegular14" style={styles.onDark}>
        {stringConstants.earnedScratchCard}
      </Text>
    </View>
  ) : (
    <View style={[styles.header, styles.plainHeader]}>
      {title}
      <Celebration size={Math.min(s(240), vs(240))} tickColor={palette.green} />
    </View>
  );

  return (
    <View style={styles.page}>
      <SafeAreaView edges={['top']} style={styles.page}>
        <ScrollView
          ref={list}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.list}
        >
          {isAllOutOfStock ? <OrderCancelled /> : header}
          {shipping.map((order) => (
            <OrderCard
              key={order.orderId}
              order={order}
              images={images}
              onKnowMore={() => setQuickInfoOpen(true)}
            />
          ))}
          {refunded.length > 0 && <RefundCard orders={refunded} images={images} />}
          {!isAllOutOfStock && (
            <View style={[styles.card, styles.ratingCard]}>
              <Text variant="textSemiBold14" aria-live="polite" style={styles.centred}>
                {reviewSubmitted ? stringConstants.thanksForRating : stringConstants.ratingAndExperience}
              </Text>
              {reviewSubmitted ? (
                <Celebration size={s(200)} tickColor={palette.tertiaryColor} />
              ) : (
                <Rating orderId={purchase.orderId} handleRatingChange={setGivenRating} />
              )}
            </View>
          )}
        </ScrollView>
        <View style={styles.bar}>
          <MainButton
            title={stringConstants.continueShopping}
            titleVariant="button1"
            style={styles.continue}
            onPress={leaveBagForShop}
          />
        </View>
      </SafeAreaView>

      {isMember && isOrderPlacedShown && !isAllOutOfStock && (
        <View aria-hidden style={styles.placed}>
          <Celebration size={s(300)} tickColor={clubGold} />
          <Text variant="textBold21" uppercase>
            {stringConstants.orderLocked}
          </Text>
        </View>
      )}
      {isScratchOverlayOpen && (
        <ScratchOverlay
          coins={coins}
          isCovered={isCardCovered}
          onScratched={reveal}
          onClose={() => setScratchOverlayOpen(false)}
        />
      )}
      <QuickInfoModal isOpen={isQuickInfoOpen} close={() => setQuickInfoOpen(false)} />
    </View>
  );
}

export function ThankYou() {
  const { getState } = useAppStore();
  const [hasOrder] = useState(() => !!getState().newOrder.orderConfirmationStatus);
  useCloseUnless(hasOrder, navigationRoutes.ThankYou);
  return hasOrder ? <PlacedOrder /> : null;
}
