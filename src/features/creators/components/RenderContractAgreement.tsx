import { ServerText } from '#/ui';

/** The HTML of an agreement, with a creator or for a gig. */
export const RenderContractAgreement = ({ html }: { html: string }) => (
  <ServerText html={html} variant="textRegular12" />
);
