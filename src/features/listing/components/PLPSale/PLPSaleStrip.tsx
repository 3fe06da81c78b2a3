import { useAppSelector, usePalette } from '#/core/store';
import { SocialBanner } from '#/ui';
import { PLPSaleStyles } from './PLPSaleStyles';

const none: string[] = [];

/** Sale messages above a listing that was opened from the sale. */
export function PLPSaleStrip() {
  const styles = PLPSaleStyles(usePalette());
  const texts = useAppSelector(
    ({ global, SaleHome }) => SaleHome.plpSaleStripData?.[global.isXUser ? 'x' : 'nonX'],
  );
  return <SocialBanner data={texts ?? none} containerStyle={styles.strip} textStyle={styles.stripText} />;
}
