/*
 * Puts the quick-delivery listing together from the shared ListingPage. useQCPLP supplies the data
 * and the handlers for paging, chips and filters, while this screen adds the title bar, the banner
 * parts and the message for an empty list. The delivery info modal is opened by the link in
 * QuickNotes and closed by itself, both through one flag in the global state.
 */
import { setShowQuickInfoModal } from '#/core/globalSlice';
import { navigate } from '#/core/navigation';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { QuickInfoModal } from '#/features/delivery/components/QuickInfoModal';
import { ListingPage } from '#/features/listing/components/ListingPage/ListingPage';
import type { FilterSource } from '#/features/listing/components/PLPFilterModal/PLPFilterModal';
import { errorScreenTypes, NavHeader } from '#/ui';
import { QuickBanner, QuickNotes } from '../components/QuickBanner';
import { fetchPLPFiltersData } from '../qcPLPSlice';
import { useQCPLP } from '../useQCPLP';

const QCTitle = 'QUICK COM';

/**
 * Has to point at the slice that useQCPLP fills, or the filter sheet would offer the choices of
 * another listing.
 */
const filterSource: FilterSource = { read: (state) => state.qcPLP, request: fetchPLPFiltersData };

/** The products that a store near the shopper can deliver within the hour. */
export function QC_PLP() {
  const dispatch = useAppDispatch();
  const controls = useQCPLP();
  const isInfoOpen = useAppSelector((state) => state.global.showQuickInfoModal);
  return (
    <ListingPage
      fromQuickCom
      controls={controls}
      filterSource={filterSource}
      renderTitleBar={({ scrollToTop }) => (
        <NavHeader
          headerTitle={QCTitle}
          onPressTitle={scrollToTop}
          rightIconProps={{
            accessibilityLabel: 'Open bag',
            svgIconProps: { name: svgIconsName.CartActiveSvg },
            onPress: () => navigate(navigationRoutes.CartScreen),
          }}
        />
      )}
      banner={<QuickBanner />}
      bannerNote={<QuickNotes onKnowMore={() => dispatch(setShowQuickInfoModal(true))} />}
      emptyType={() => errorScreenTypes.qcPlp}
    >
      <QuickInfoModal isOpen={isInfoOpen} close={() => dispatch(setShowQuickInfoModal(false))} />
    </ListingPage>
  );
}
