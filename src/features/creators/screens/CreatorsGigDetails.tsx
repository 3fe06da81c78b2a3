import { ActivityIndicator, ScrollView, View } from 'react-native';
import { useCloseUnless } from '#/core/hooks/useCloseUnless';
import { getRouteParams } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { useCreatorsMetaData } from '#/features/creatorOnboarding/useCreatorsMetaData';
import { ErrorScreen, errorScreenTypes, Toast, TrackProgressBar } from '#/ui';
import { CreatorsHeader } from '../components/CreatorsHeader';
import { GigHeader } from '../components/GigHeader';
import { SuccessToast } from '../components/SuccessToast';
import { CreatorsGigDetailsStyles } from '../gigPage/CreatorsGigDetailsStyles';
import { GigBusyOverlay } from '../gigPage/GigBusyOverlay';
import { GigFooter } from '../gigPage/GigFooter';
import { GigStatusContent } from '../gigPage/GigStatusContent';
import { GigVideo } from '../gigPage/GigVideo';
import { type GigPage, useGigPage } from '../gigPage/useGigPage';
import {
  getStatus,
  isShareAndEarn,
  progressBarDataAfterApply,
  progressBarDataBeforeApply,
  showTrackerAfterApply,
  showTrackerBeforeApply,
} from '../gigStatus';
import type { GigDetailsRoute } from '../types';

function trackerSteps({ gigItem: { gigType }, gigStatus: status, copy }: GigPage) {
  if (showTrackerBeforeApply({ gigType, status })) return progressBarDataBeforeApply(copy);
  return showTrackerAfterApply({ gigType, status }) ? progressBarDataAfterApply(copy) : undefined;
}

function LoadedGig(page: GigPage) {
  const { gigItem, appliedGigItem, gigStatus, scroll } = page;
  const { toast, hideToast } = page.messages;
  const styles = CreatorsGigDetailsStyles(usePalette());
  const steps = trackerSteps(page);
  return (
    <>
      <View style={styles.fill}>
        <ScrollView
          ref={scroll.scrollRef}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        >
          <View ref={scroll.contentRef} collapsable={false} style={styles.content}>
            {steps && (
              <TrackProgressBar
                data={steps}
                currentStep={steps.find(({ status }) => status.includes(gigStatus))?.value}
                containerStyle={styles.tracker}
              />
            )}
            <GigHeader
              gigItem={gigItem}
              status={getStatus(appliedGigItem?.status, isShareAndEarn(gigItem))}
              containerStyle={styles.header}
            />
            <GigStatusContent {...page} />
          </View>
        </ScrollView>
        <Toast
          key={toast.key}
          message={toast.message}
          isVisible={!!toast.message}
          duration={5000}
          onHide={hideToast}
          containerStyle={styles.toast}
        />
      </View>
      <GigFooter {...page} />
    </>
  );
}

function GigScreen({ route }: { route: GigDetailsRoute }) {
  const palette = usePalette();
  const styles = CreatorsGigDetailsStyles(palette);
  const page = useGigPage(route);
  // The tabs load it too. If that failed, this page asks again, since its notes depend on it.
  useCreatorsMetaData();
  const { gigItem, loading, overlays } = page;
  const blank = loading.hasFailed ? (
    <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={loading.fetchGigDetails} />
  ) : (
    <ActivityIndicator accessibilityLabel="Loading" color={palette.primaryText} style={styles.fill} />
  );
  return (
    <>
      <CreatorsHeader title={page.copy.creators_gig_page_title} showShopFloatingButton>
        {gigItem ? <LoadedGig {...page} gigItem={gigItem} /> : blank}
      </CreatorsHeader>
      {!!overlays.videoData && <GigVideo data={overlays.videoData} onClose={() => page.setVideoData('')} />}
      {overlays.isBusy && <GigBusyOverlay progress={overlays.uploadProgress} />}
      {overlays.showSuccessToast && <SuccessToast hideToast={() => overlays.setShowSuccessToast(false)} />}
    </>
  );
}

/** One gig, from its brief to its completion. The key resets the page when a link opens another gig in it. */
export function CreatorsGigDetails() {
  const { params } = getRouteParams<'CreatorsGigDetails'>();
  useCloseUnless(!!params, navigationRoutes.CreatorsGigDetails);
  return params && <GigScreen key={params.gigId} route={params} />;
}
