import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { formatRupees } from '#/core/utils';
import { usePlusStore } from '#/features/home/usePlusStore';
import { openProfileRow, profileFirebaseEvents } from '../../profileRows';
import { selectProfileLandingList } from '../../profileSlice';
import { LandingPlaceholder } from '../LandingPlaceholder';
import { LinkRow } from '../LinkRow';
import { ProfilePageStyles } from './ProfilePageStyles';

export function ProfileRows({ onChooseDisplayMode }: { onChooseDisplayMode: () => void }) {
  const dispatch = useAppDispatch();
  const styles = ProfilePageStyles(usePalette());
  const rows = useAppSelector(selectProfileLandingList);
  const isSignedIn = useAppSelector((state) => !!state.global.userId);
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  const hasBirthDate = useAppSelector(
    ({ login, profileUpdate }) =>
      !!(login.customersData.birth_date || profileUpdate.customerData?.birth_date),
  );
  const walletBalance = useAppSelector((state) => state.cart.walletBalance);
  const { switchStore } = usePlusStore(true);

  function navigateToItems(label: string) {
    profileFirebaseEvents(label);
    if (label === 'screen-mode') onChooseDisplayMode();
    else if (label === 'store-selector') switchStore();
    else if (label) openProfileRow(dispatch, label, isSignedIn);
  }

  function badgeOf(label: string) {
    if (label === 'profile' && !hasBirthDate) return 'Complete profile and earn';
    if (label === 'refunds' && walletBalance) return `${formatRupees(walletBalance)} in Wallet`;
  }

  if (!rows.length) return <LandingPlaceholder message="We could not load your account." />;
  return rows.map(({ label, name }) => (
    <LinkRow
      key={label + name}
      title={label === 'store-selector' && isPlusStore ? 'Switch to Quelto Home' : name}
      titleStyle={styles.rowTitle}
      badge={badgeOf(label)}
      onPress={() => navigateToItems(label)}
    />
  ));
}
