import { NavHeader } from '#/ui/molecules/NavHeader/NavHeader';

const headers = {
  withSearch: () => <NavHeader />,
  plain: () => <NavHeader headerRight={false} />,
};

/** What a stack draws above a screen that asks for a header and has no titled one of its own. */
export const stackHeader = (withSearch: boolean) => (withSearch ? headers.withSearch : headers.plain);
