import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { fetchLaunchingSoonOffer } from '#/features/wtw/wtwSlice';
import { LoadFailed, Shimmer, TextButton } from '#/ui';
import { PDPStyles } from '../screens/PDPStyles';

type FooterButtonProps = {
  title: string;
  /** The action depends on the drop's offer, which has not loaded. */
  awaitsOffer: boolean;
  isBusy: boolean;
  onPress: () => void;
};

export function FooterButton({ title, awaitsOffer, isBusy, onPress }: FooterButtonProps) {
  const palette = usePalette();
  const styles = PDPStyles(palette);
  const dispatch = useAppDispatch();
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  const hasFailed = useAppSelector((state) => state.wtw.hasLaunchingSoonOfferFailed);

  if (awaitsOffer && hasFailed) {
    return (
      <LoadFailed
        message="The price could not be loaded."
        onRetry={() => dispatch(fetchLaunchingSoonOffer(true))}
      />
    );
  }
  if (awaitsOffer) return <Shimmer width="100%" height={styles.footerButton.height} />;
  return (
    <TextButton
      title={isBusy ? '' : title}
      accessibilityLabel={title}
      showDotLoader={isBusy}
      disabled={isBusy}
      variant={isDark ? 'outlined' : 'contained'}
      color={palette.primaryTabIcon}
      textColor={palette.white}
      titleVariant="button1"
      style={styles.footerButton}
      onPress={onPress}
    />
  );
}
