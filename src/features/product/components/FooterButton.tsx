import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { useOfferRetry } from '#/features/wtw/useOfferRetry';
import { fetchLaunchingSoonOffer } from '#/features/wtw/wtwSlice';
import { LoadFailed, Shimmer, TextButton } from '#/ui';
import { PDPStyles } from '../screens/PDPStyles';

/** The page's main action. It waits for the drop's offer, which decides the price and whether the style is on sale. */
export function FooterButton({ title, onPress }: { title: string; onPress: () => void }) {
  const palette = usePalette();
  const styles = PDPStyles(palette);
  const dispatch = useAppDispatch();
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  const isPending = useAppSelector((state) => state.wtw.isLaunchingSoonOfferPending);
  const hasFailed = useAppSelector((state) => state.wtw.hasLaunchingSoonOfferFailed);
  useOfferRetry();

  if (isPending && hasFailed) {
    return (
      <LoadFailed
        message="The price could not be loaded."
        onRetry={() => dispatch(fetchLaunchingSoonOffer(true))}
      />
    );
  }
  if (isPending) return <Shimmer width="100%" height={styles.footerButton.height} />;
  return (
    <TextButton
      title={title}
      variant={isDark ? 'outlined' : 'contained'}
      color={palette.primaryTabIcon}
      textColor={palette.white}
      titleVariant="button1"
      style={styles.footerButton}
      onPress={onPress}
    />
  );
}
