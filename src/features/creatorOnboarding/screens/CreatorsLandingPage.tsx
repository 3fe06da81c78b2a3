/*
 * Chooses between the marketing page, a rejection and the approved creator's way on, according to
 * the registration status in the store. The status is checked on mount, after a sign-in and on
 * return to the screen, until there is a decision. For an approved creator the gigs are then
 * loaded, and they settle whether the tabs open or the welcome shows.
 */
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useOnReturn } from '#/core/hooks/useOnReturn';
import { getRouteParams, isScreenFocused, navigate, pop } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { navigationRoutes as routes } from '#/core/vocabulary';
import { FadingTopBar, useScrollOffset } from '#/features/club/components/FadingTopBar';
import { useCreatorsActiveGigs } from '#/features/creators/useCreatorsActiveGigs';
import { Text, TextButton } from '#/ui';
import { creatorLandingPageStyles } from '../components/landing/CreatorLandingPageStyles';
import { bannerHeight, MarketingPage } from '../components/landing/MarketingPage';
import { CreatorsAcceptancePage, CreatorsRejectionPage } from '../components/landing/ResultPages';
import { isDecided, useCreatorRegistrationStatus } from '../useCreatorRegistrationStatus';
import { useCreatorsMetaData } from '../useCreatorsMetaData';

function Waiting() {
  const palette = usePalette();
  const styles = creatorLandingPageStyles(palette);
  return (
    <View style={styles.result}>
      <ActivityIndicator size="large" color={palette.white} />
      <Text variant="textLight12" style={styles.centred}>
        Please wait while we're fetching your details...
      </Text>
    </View>
  );
}

/**
 * Shown only to an approved creator, so the retry loads the gigs again and not the registration.
 */
function GigsNotLoaded({ onRetry }: { onRetry: () => void }) {
  const styles = creatorLandingPageStyles(usePalette());
  return (
    <View style={styles.result}>
      <Text variant="textRegular14" role="alert" style={styles.centred}>
        We could not load your gigs.
      </Text>
      <TextButton title="Try again" variant="contained" onPress={onRetry} style={styles.retryButton} />
    </View>
  );
}

/** A creator with gigs goes straight on to the tabs; one without is welcomed first. */
function Approved({ id }: { id?: string }) {
  const { gigsList, isLoading, hasFailed, getGigListData } = useCreatorsActiveGigs();
  const hasGigs = gigsList.length > 0;
  const isFocused = isScreenFocused();

  // Both guards matter: without gigs the creator stays here, and while another screen is on top,
  // pop(1) would remove that one instead. The pop comes before the navigation so that this page
  // isn't left underneath the tabs.
  useEffect(() => {
    if (!hasGigs || !isFocused) return;
    pop(1);
    navigate(routes.CreatorsBottomTab, { screen: 'Home', params: { id } });
  }, [hasGigs, isFocused, id]);

  // With gigs the spinner stays until the effect has navigated, so the acceptance page doesn't
  // flash up first.
  if (isLoading || hasGigs) return <Waiting />;
  return hasFailed ? <GigsNotLoaded onRetry={() => getGigListData()} /> : <CreatorsAcceptancePage />;
}

/** The programme's landing page. It is light on dark in both display modes. */
export function CreatorsLandingPage() {
  const palette = usePalette();
  const styles = creatorLandingPageStyles(palette);
  const { offset, onScroll } = useScrollOffset();
  // The page can be opened without params, and the id is then undefined. It is only passed on to
  // the Home tab.
  const { id } = getRouteParams<'CreatorsLandingPage'>().params ?? {};
  const { isFetching, hasFailed, status, checkCreatorRegistrationStatus } = useCreatorRegistrationStatus();
  const isSignedIn = useAppSelector((state) => !!state.login.loginAccessToken);
  const isFocused = isScreenFocused();
  useCreatorsMetaData();

  // The wizard comes back here when its own check finds a decision.
  useOnReturn(() => {
    // A check on return keeps the current content in place, because the last result for this token
    // still stands meanwhile. Only after a failed check does the spinner come back.
    if (isSignedIn && !isDecided(status)) checkCreatorRegistrationStatus();
  });

  // The order counts: a status already in the store isn't shown until the first check has ended.
  // After a failure with no decision known, the marketing page appears with a retry.
  function content() {
    if (isFetching) return <Waiting />;
    if (status === 'rejected') return <CreatorsRejectionPage />;
    if (status === 'approved') return <Approved id={id} />;
    return (
      <MarketingPage onScroll={onScroll} onRetry={hasFailed ? checkCreatorRegistrationStatus : undefined} />
    );
  }

  // The light status bar is mounted only while this page has focus, so it doesn't impose its style
  // on a screen opened above it.
  return (
    <View style={styles.screen}>
      {isFocused && <StatusBar style="light" />}
      {content()}
      <FadingTopBar offset={offset} from={bannerHeight - vs(200)} color={palette.black} />
    </View>
  );
}
