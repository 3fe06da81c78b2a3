/*
 * Fetches the agreement of one gig and shows it in a collapsible box that starts closed. The
 * request first resolves the creator's ID, then asks for the agreement with it, and its HTML lands
 * in local state. Until that state is set, the box holds a spinner or a retry prompt.
 */
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { eventName } from '#/core/analytics';
import { useAppStore, usePalette } from '#/core/store';
import { SectionFailed } from '#/ui';
import { CreatorsCollapsible } from '../components/CreatorsCollapsible';
import { RenderContractAgreement } from '../components/RenderContractAgreement';
import { gigDetailsApi } from '../gigsApi';
import { resolveCreatorId } from '../resolveCreatorId';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { useGigRequest } from '../useGigRequest';
import { logOpening } from './logOpening';

/** Loads the gig's agreement itself, so that it is there wherever the terms box is. */
export function CreatorGigContract({ gigId }: { gigId: string }) {
  const { getState } = useAppStore();
  const palette = usePalette();
  const copy = useCreatorsCopy();
  // Undefined means not loaded yet. An agreement with empty HTML still counts as loaded and ends
  // the spinner.
  const [html, setHtml] = useState<string>();
  const { hasFailed, reload } = useGigRequest(
    async (jwtToken) => gigDetailsApi.getGigAgreement(jwtToken, gigId, await resolveCreatorId(getState())),
    (agreement) => setHtml(agreement.html),
  );
  // Shown only while html is undefined, so a failure cannot replace an agreement that is already
  // on screen.
  const blank = hasFailed ? (
    <SectionFailed onRetry={reload} />
  ) : (
    <ActivityIndicator accessibilityLabel="Loading" color={palette.primaryText} />
  );
  return (
    <CreatorsCollapsible
      title={copy.creators_gig_tnc_title}
      expanded={false}
      callback={logOpening(eventName.gig_detail_tap_contract)}
    >
      {html === undefined ? blank : <RenderContractAgreement html={html} />}
    </CreatorsCollapsible>
  );
}
