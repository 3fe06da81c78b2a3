import { memo, useEffect } from 'react';
import { FlatList, View } from 'react-native';
import { navigate } from '#/core/navigation';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { formatDateDDMMYY } from '#/core/utils/dates';
import { navigationRoutes } from '#/core/vocabulary';
import { ImageCard, Text, Touchable } from '#/ui';
import { LoadPlaceholder } from '../components/LoadPlaceholder';
import { fetchGiftCardPastPurchases } from '../giftCardSlice';
import { giftCardStyles } from '../giftCardTables';
import type { GiftCardRecord } from '../types';
import { useSignInPrompt } from '../useSignInPrompt';
import { cellWidth, GiftCardPastPurchasesStyles } from './GiftCardPastPurchasesStyles';

const PurchaseCell = memo(function PurchaseCell({ card }: { card: GiftCardRecord }) {
  const styles = GiftCardPastPurchasesStyles(usePalette());
  return (
    <Touchable
      onPress={() => navigate(navigationRoutes.GiftCardDetailsPage, { id: card.id })}
      style={styles.cell}
    >
      <ImageCard
        url={card.image_url || giftCardStyles[0].url}
        width={cellWidth}
        height={vs(282)}
        isInViewport
      />
      <View style={styles.lines}>
        {!!card.created_at && (
          <Text variant="textLight12">{`Purchased on: ${formatDateDDMMYY(card.created_at)}`}</Text>
        )}
        <Text variant="textSemiBold12">{`Amount: ₹ ${card.amount}`}</Text>
      </View>
    </Touchable>
  );
});

export function GiftCardPastPurchasesPage() {
  const styles = GiftCardPastPurchasesStyles(usePalette());
  const dispatch = useAppDispatch();
  const isSignedIn = useSignInPrompt();
  const cards = useAppSelector((state) => state.giftCard.giftCardPastPurchases);
  const status = useAppSelector((state) => state.giftCard.pastPurchasesPaging.status);
  const loadMore = () => dispatch(fetchGiftCardPastPurchases({ restart: false }));
  useEffect(() => {
    if (isSignedIn) dispatch(fetchGiftCardPastPurchases({ restart: true }));
  }, [dispatch, isSignedIn]);

  function footer() {
    if (status === 'loading' || status === 'failed') {
      const message = cards.length ? 'We could not load more.' : undefined;
      return <LoadPlaceholder hasFailed={status === 'failed'} message={message} retry={loadMore} />;
    }
    if (cards.length || (isSignedIn && status !== 'ended')) return null;
    return (
      <Text variant="textLight14" style={styles.empty}>
        {isSignedIn ? 'Gift cards that you buy will show here.' : 'Please log in to see your gift cards.'}
      </Text>
    );
  }

  return (
    <FlatList
      // Remounted with its first rows, because `onEndReached` may never fire for rows added to an empty list.
      key={String(cards.length > 0)}
      data={cards}
      numColumns={2}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <PurchaseCell card={item} />}
      onEndReached={() => cards.length > 0 && status === 'idle' && loadMore()}
      onEndReachedThreshold={2}
      ListFooterComponent={footer()}
      columnWrapperStyle={styles.row}
      style={styles.screen}
    />
  );
}
