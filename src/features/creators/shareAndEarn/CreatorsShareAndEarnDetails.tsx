/*
 * Lays out the page of a share-and-earn gig: the link's figures, the explanation passed in, the
 * three steps and the choice between resharing and cashing out. useShareAndEarn is called once at
 * the top, and its result goes to the card, the proof step and the note, so all three act on the
 * same state. Completing the gig removes the steps and the note, while a tracked link keeps its
 * card.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { LoadFailed, Shimmer } from '#/ui';
import { GigAnalyticsCard } from '../components/GigAnalyticsCard';
import { GigDescriptionStyles } from '../gigPage/GigDescriptionStyles';
import { GigStatusUpdate } from '../gigPage/GigStatusUpdate';
import type { GigPage } from '../gigPage/useGigPage';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { ShareAndEarnStyles } from './ShareAndEarnStyles';
import { ContentStep, LinkStep, ProofStep } from './ShareSteps';
import { type Sharing, useShareAndEarn } from './useShareAndEarn';

function GigAnalyticsCardLoading() {
  const styles = ShareAndEarnStyles(usePalette());
  return <Shimmer width="100%" height={vs(145)} style={styles.cardLoadingContainer} />;
}

/** After a failed refresh the last figures stay, with the failure under them. */
function LinkPerformance({ sharing, minimumReward = 0 }: { sharing: Sharing; minimumReward?: number }) {
  const styles = GigDescriptionStyles(usePalette());
  const copy = useCreatorsCopy();
  const { analytics, isLoading, hasFailed, reload } = sharing;
  // The placeholder is for a first load with nothing to show yet. A later reload keeps the card in
  // place and marks it as refreshing.
  if (!analytics && !hasFailed) return <GigAnalyticsCardLoading />;
  // Earnings never show below the guaranteed minimum: with ₹50 guaranteed, ₹0 appears as ₹50 and
  // ₹55 stays ₹55. Missing earnings count as 0. Card and failure can appear together, and both
  // reload through the same function.
  return (
    <>
      {analytics && (
        <GigAnalyticsCard
          title={copy.creators_gig_share_and_earn_analytics}
          description={copy.creators_gig_share_and_earn_analytics_sub_text}
          totalClicks={analytics.clicks}
          totalEarnings={Math.max(analytics.earnings ?? 0, minimumReward)}
          onRefresh={reload}
          isRefreshing={isLoading}
        />
      )}
      {hasFailed && (
        <View style={styles.card}>
          <LoadFailed message="We could not load your link’s performance." onRetry={reload} />
        </View>
      )}
    </>
  );
}

function DecisionNote({ offer, isSaving, reshare, cashOut }: Sharing) {
  const styles = ShareAndEarnStyles(usePalette());
  const copy = useCreatorsCopy();
  // Any offer other than 'reshareOrCashOut' leaves out the first link's text and picks the
  // cash-out description, so only the second link has a label. While saving, the note is faded and
  // marked busy; repeated presses are left to the handlers.
  const mayReshare = offer === 'reshareOrCashOut';
  return (
    <View aria-busy={isSaving} style={isSaving && styles.saving}>
      <GigStatusUpdate
        text={copy[`creators_gig_share_and_earn_${mayReshare ? 'reshare' : 'cash_out'}_cta_description`]}
        linkText={mayReshare ? copy.creators_gig_share_and_earn_reshare_button_text : undefined}
        onLinkPress={reshare}
        secondaryLinkText={copy.creators_gig_share_and_earn_cash_out_button_text}
        onSecondaryLinkPress={cashOut}
      />
    </View>
  );
}

/** A share-and-earn gig, from its content to cashing out. */
export function CreatorsShareAndEarnDetails({ page, howItWorks }: { page: GigPage; howItWorks: ReactNode }) {
  // The proof step waits for a generated link, since there is no story to prove before one exists.
  // The note depends on the offer alone, which is empty when there is nothing to decide.
  const sharing = useShareAndEarn(page);
  return (
    <>
      {sharing.isTracked && (
        <LinkPerformance sharing={sharing} minimumReward={page.gigItem.tags.minimumReward} />
      )}
      {howItWorks}
      {page.gigStatus !== 'Completed' && (
        <>
          <ContentStep {...page} />
          <LinkStep {...page} />
          {!!page.appliedGigItem?.metainfo.generatedLink && <ProofStep page={page} sharing={sharing} />}
          {sharing.offer && <DecisionNote {...sharing} />}
        </>
      )}
    </>
  );
}
