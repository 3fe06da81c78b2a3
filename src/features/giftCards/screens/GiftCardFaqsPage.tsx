import { View } from 'react-native';
import { useLoadOnOpen } from '#/core/hooks/useLoadOnOpen';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { CollapsibleGroup, ServerText } from '#/ui';
import { GiftCardTnCStyles } from '../components/GiftCardTnCStyles';
import { LoadPlaceholder } from '../components/LoadPlaceholder';
import { giftCardApi } from '../giftCardApi';
import { setGiftCardFaqs } from '../giftCardSlice';

export function GiftCardFaqsPage() {
  const styles = GiftCardTnCStyles(usePalette());
  const dispatch = useAppDispatch();
  const faqs = useAppSelector((state) => state.giftCard.giftCardFaqs);
  const load = useLoadOnOpen(!faqs.length, async () =>
    dispatch(setGiftCardFaqs(await giftCardApi.fetchGiftCardFaqs())),
  );

  return (
    <View style={styles.screen}>
      {faqs.length ? (
        <CollapsibleGroup
          data={faqs}
          titleKey="q"
          titleVariant="textRegular14"
          expandedTitleVariant="textMedium14"
          isUpperCase={false}
          isAnimatedTitle={false}
          bounces
        >
          {({ a }) => <ServerText html={a} variant="textLight12" />}
        </CollapsibleGroup>
      ) : (
        <LoadPlaceholder {...load} />
      )}
    </View>
  );
}
