import type { ReactNode } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLoadOnOpen } from '#/core/hooks/useLoadOnOpen';
import { navigate } from '#/core/navigation';
import { dispatchAndWait, useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { navigationRoutes, stringConstants, svgIconsName } from '#/core/vocabulary';
import { fetchCartProducts } from '#/features/cart/cartSlice';
import { Image, LoadFailed, Shimmer, SvgIcon, Text, Touchable } from '#/ui';
import { giftMilestones, orderTitle } from '../giftMilestones';
import type { StreakOrder } from '../types';
import { badgeSize, StreaksInfoStyles } from './StreaksInfoStyles';

type CardProps = {
  title: string;
  line: string;
  isLocked?: boolean;
  onPress: () => void;
  children: ReactNode;
};

function Card({ title, line, isLocked = false, onPress, children }: CardProps) {
  const palette = usePalette();
  const styles = StreaksInfoStyles(palette);
  const color = isLocked ? palette.grayBlue : palette.black;
  return (
    <Touchable
      accessibilityLabel={`${title}. ${line}${isLocked ? '. Locked' : ''}`}
      onPress={onPress}
      style={styles.card}
    >
      {isLocked && <View style={styles.veil} />}
      <View style={[styles.badge, isLocked && styles.lockedBadge]}>{children}</View>
      <View style={styles.texts}>
        <Text variant="textBold13" style={{ color }}>
          {title}
        </Text>
        <Text variant="textLight12" style={{ color }}>
          {line}
        </Text>
      </View>
      <SvgIcon name={svgIconsName.ChevronRightSvg} primaryColor={color} />
    </Touchable>
  );
}

export function MilestoneCards() {
  const styles = StreaksInfoStyles(usePalette());
  const pattern = useAppSelector((state) => state.streaksInfo.streaksPattern);
  const count = useAppSelector((state) => state.streaksInfo.currentStreakCount);
  const isEligible = useAppSelector((state) => state.streaksInfo.streakGiftEligibility);
  const nextOrderDif = useAppSelector((state) => state.cart.xEligibility.next_order_dif);
  const isWelcomeGift = useAppSelector((state) => state.cart.xEligibility.welcome_gift_flag);
  const milestones = giftMilestones({ pattern, count, isEligible, nextOrderDif });

  function open(isLocked: boolean, index: number) {
    if (isWelcomeGift && !isLocked) navigate(navigationRoutes.CartScreen);
    else navigate(navigationRoutes.FreeGiftPLP, { useLock: isLocked });
    const isNext = index === 0 && nextOrderDif === 1;
    addFirebaseEvent(isNext ? eventName.streaks_view_availedgift : eventName.streaks_view_lockedgifts);
  }

  if (!milestones.length) {
    return (
      <Text variant="textLight14" style={styles.heading}>
        There are no more gifts in this streak.
      </Text>
    );
  }
  return milestones.map((milestone, index) => (
    <Card key={milestone.title} {...milestone} onPress={() => open(milestone.isLocked, index)}>
      {milestone.isLocked ? (
        <SvgIcon name={svgIconsName.LockSvg} width={badgeSize / 2} height={badgeSize / 2} />
      ) : (
        <SvgIcon name={svgIconsName.GiftBoxSvg} width={badgeSize} height={badgeSize} />
      )}
    </Card>
  ));
}

export function CollectedGifts({
  orders,
  onOpen,
}: {
  orders: StreakOrder[];
  onOpen: (order: StreakOrder) => void;
}) {
  const styles = StreaksInfoStyles(usePalette());
  const dispatch = useAppDispatch();
  const products = useAppSelector((state) => state.cart.cartProductDetails);
  const productIds = orders.flatMap((order) => order.line_items_info.map((line) => line.product_id));
  const isMissing = productIds.some((id) => products[id] === undefined);
  const { isLoading, hasFailed, retry } = useLoadOnOpen(isMissing, () =>
    dispatchAndWait(dispatch, fetchCartProducts({ productIds })),
  );

  return (
    <>
      <Text variant="textBold14" uppercase accessibilityRole="header" style={styles.heading}>
        {stringConstants.collectedGifts}
      </Text>
      {orders.map((order) => {
        const gift = products[order.line_items_info.find((line) => line.price === 0)?.product_id ?? ''];
        if (!gift) return null;
        const title = `${orderTitle(order.streak_count)} - Gift worth ₹${gift.selling_price}`;
        return (
          <Card key={order.order_number} title={title} line="Free gift availed" onPress={() => onOpen(order)}>
            <Image
              uri={gift.preview_image}
              width={badgeSize}
              height={badgeSize}
              resizeMode="cover"
              isProduct
            />
          </Card>
        );
      })}
      {isLoading && <CardShimmer />}
      {hasFailed && <LoadFailed message="We could not load your collected gifts." onRetry={retry} />}
    </>
  );
}

const CardShimmer = () => <Shimmer width="100%" height={vs(86)} />;

export function StreaksInfoLoading() {
  const styles = StreaksInfoStyles(usePalette());
  return (
    <View role="progressbar" aria-label="Loading your gifts" style={styles.cards}>
      <CardShimmer />
      <CardShimmer />
      <CardShimmer />
      <Shimmer width="50%" height={vs(24)} style={styles.headingShimmer} />
      <CardShimmer />
    </View>
  );
}
