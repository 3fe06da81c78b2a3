/*
 * Shows the card designs as a horizontal row of radio tiles and reports the pressed one to its
 * parent, which owns the selection. The designs live in the slice: they are loaded only while the
 * list there is empty, and a placeholder stands in until it is filled.
 */
import { ScrollView } from 'react-native';
import { useLoadOnOpen } from '#/core/hooks/useLoadOnOpen';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { logFailure } from '#/net';
import { ImageCard, Touchable } from '#/ui';
import { giftCardApi } from '../giftCardApi';
import { setGiftCardList } from '../giftCardSlice';
import { giftCardStyles } from '../giftCardTables';
import type { GiftCardDesign } from '../types';
import { GiftCardBuyStyles } from './GiftCardBuyStyles';
import { LoadPlaceholder } from './LoadPlaceholder';

type Props = {
  selectedGiftCardStyle: GiftCardDesign | null;
  handleOnPressGiftCardStyle: (style: GiftCardDesign) => void;
};

/**
 * A failed request is logged and answered with the built-in designs, so the caller gets a list
 * either way. That fallback is stored like a fetched list and therefore stays in use as long as
 * the slice keeps it.
 */
const fetchStyles = () =>
  giftCardApi.fetchGiftCardList().catch((error) => {
    logFailure('Gift card styles', error);
    return giftCardStyles;
  });

/** The picker of card designs. */
export function GiftCardStyles({ selectedGiftCardStyle, handleOnPressGiftCardStyle }: Props) {
  const styles = GiftCardBuyStyles(usePalette());
  const dispatch = useAppDispatch();
  const designs = useAppSelector((state) => state.giftCard.giftCardList);
  const load = useLoadOnOpen(!designs.length, async () => dispatch(setGiftCardList(await fetchStyles())));

  // An empty list from the server ends up here too, as storing it leaves nothing to draw.
  if (!designs.length) return <LoadPlaceholder {...load} message="No gift cards are available right now." />;
  return (
    <ScrollView
      horizontal
      role="radiogroup"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.styleRow}
    >
      {designs.map((design) => {
        // Compared by name and not by object, so the choice survives a reload that brings new
        // objects. The name is the React key as well, so it has to be unique in the list.
        const isChosen = design.name === selectedGiftCardStyle?.name;
        return (
          <Touchable
            key={design.name}
            accessibilityRole="radio"
            accessibilityLabel={design.title || design.name}
            aria-checked={isChosen}
            onPress={() => handleOnPressGiftCardStyle(design)}
            style={[styles.styleTile, isChosen && styles.chosenTile]}
          >
            <ImageCard url={design.url} width={s(140)} height={vs(216)} isInViewport highPriority />
          </Touchable>
        );
      })}
    </ScrollView>
  );
}
