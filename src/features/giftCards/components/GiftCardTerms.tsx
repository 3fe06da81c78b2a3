import { View } from 'react-native';
import { useLoadOnOpen } from '#/core/hooks/useLoadOnOpen';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { NumberedLine } from '#/features/account/components/NumberedLine';
import { giftCardApi } from '../giftCardApi';
import { setGiftCardTermsAndConditions } from '../giftCardSlice';
import { GiftCardTnCStyles } from './GiftCardTnCStyles';
import { LoadPlaceholder } from './LoadPlaceholder';

export function GiftCardTerms() {
  const styles = GiftCardTnCStyles(usePalette());
  const dispatch = useAppDispatch();
  const terms = useAppSelector((state) => state.giftCard.giftCardTermsAndConditions);
  const load = useLoadOnOpen(!terms.length, async () =>
    dispatch(setGiftCardTermsAndConditions(await giftCardApi.fetchGiftCardTermsAndConditions())),
  );

  if (!terms.length) return <LoadPlaceholder {...load} message="We could not load the terms." />;
  return (
    <View style={styles.terms}>
      {terms.map((term, index) => (
        <NumberedLine key={term} item={term} index={index} />
      ))}
    </View>
  );
}
