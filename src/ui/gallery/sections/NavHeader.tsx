/*
 * Runs NavHeader through its titles, right-hand buttons and page switching. Most examples are
 * fixed props, with a handler that does nothing where one is passed. WithCount reads the palette
 * and Switcher keeps state, which is why these two are components of their own. The header reports
 * a page through callback, and Switcher feeds the result back as isNewArrivals.
 */
import { useState } from 'react';
import { usePalette } from '#/core/store';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { NavHeader } from '#/ui/molecules/NavHeader/NavHeader';
import type { Example } from '../types';

const noop = () => {};

function WithCount() {
  const palette = usePalette();
  return (
    <NavHeader
      headerTitle="Bag"
      rightIconProps={{
        accessibilityLabel: 'Open wishlist',
        svgIconProps: { name: svgIconsName.WishListStatsSvg, primaryColor: palette.primaryText },
        count: 12,
        showCount: true,
        counterStyle: { color: palette.primaryText },
      }}
    />
  );
}

/**
 * One component serves both variants: coins turns off isWTW and headerRight and turns on
 * isXHistory, so exactly one of the two mode flags is set.
 */
function Switcher({ coins = false }: { coins?: boolean }) {
  const [page, setPage] = useState<string>();
  // The page starts undefined, which counts as the first, and so does any value other than the two
  // named constants. Once callback passes launchingSoon, isNewArrivals becomes false.
  const isFirst = page !== stringConstants.launchingSoon && page !== stringConstants.onTheWay;
  return (
    <NavHeader
      isWTW={!coins}
      isXHistory={coins}
      headerRight={!coins}
      isNewArrivals={isFirst}
      callback={setPage}
    />
  );
}

export const title = 'NavHeader';
export const examples: Example[] = [
  { name: 'Back and search', Show: () => <NavHeader /> },
  { name: 'Title', Show: () => <NavHeader headerTitle="Orders" headerRight={false} /> },
  {
    name: 'A long title',
    Show: () => <NavHeader headerTitle="Rate your experience" onPressTitle={noop} />,
  },
  { name: 'Other icon with a count', Show: WithCount },
  {
    name: 'Text button',
    Show: () => (
      <NavHeader
        headerTitle="Address"
        headerRight={false}
        headerRightButton="Add new"
        onPressHeaderRightButton={noop}
      />
    ),
  },
  {
    name: 'Small button',
    Show: () => (
      <NavHeader
        headerTitle="Customer support"
        headerRight={false}
        headerRightSmallButton="End Chat"
        onPressHeaderRightSmallButton={noop}
      />
    ),
  },
  { name: 'Under a sheet', Show: () => <NavHeader headerTitle="Profile" modalOverlay callback={noop} /> },
  { name: 'Two pages', Show: Switcher },
  { name: 'Two pages of coins', Show: () => <Switcher coins /> },
  {
    name: 'Without a background',
    ground: 'secondaryBackground',
    Show: () => <NavHeader headerTitle="Club" needSafeArea={false} />,
  },
];
