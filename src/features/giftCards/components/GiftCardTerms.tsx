/*
 * Shows the gift card terms as numbered lines, either as a scrolling page or as a plain block
 * inside another layout. The terms are kept in the slice, so a later mount finds them there and
 * needs no new request.
 */
import { ScrollView, View } from 'react-native';
import { useLoadOnOpen } from '#/core/hooks/useLoadOnOpen';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { NumberedLine } from '#/features/account/components/NumberedLine';
import { giftCardApi } from '../giftCardApi';
import { setGiftCardTermsAndConditions } from '../giftCardSlice';
import { GiftCardTnCStyles } from './GiftCardTnCStyles';
import { LoadPlaceholder } from './LoadPlaceholder';

type Props = {
  /** Set where the terms fill the page: they scroll, and a failed load takes the whole page. */
  isPage?: boolean;
};

export function GiftCardTerms({ isPage = false }: Props) {
  const styles = GiftCardTnCStyles(usePalette());
  const dispatch = useAppDispatch();
  const terms = useAppSelector((state) => state.giftCard.giftCardTermsAndConditions);
  // There is no built-in fallback here: a failed request rejects, nothing is stored, and the
  // placeholder stays.
  const load = useLoadOnOpen(!terms.length, async () =>
    dispatch(setGiftCardTermsAndConditions(await giftCardApi.fetchGiftCardTermsAndConditions())),
  );

  if (!terms.length) {
    return <LoadPlaceholder {...load} message={isPage ? undefined : 'We could not load the terms.'} />;
  }
  // The text serves as the key, so no two terms may be the same.
  const list = (
    <View style={styles.terms}>
      {terms.map((term, index) => (
        <NumberedLine key={term} item={term} index={index} />
      ))}
    </View>
  );
  return isPage ? <ScrollView contentContainerStyle={styles.page}>{list}</ScrollView> : list;
}
