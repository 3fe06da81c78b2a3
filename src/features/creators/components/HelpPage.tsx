/*
 * Runs a request through `useGigRequest`, keeps the result in local state and hands it to a render
 * function inside the titled frame. Until there is a result, the page shows a spinner or an error
 * screen with a retry.
 */
import { type ReactNode, useState } from 'react';
import { ActivityIndicator, ScrollView } from 'react-native';
import { usePalette } from '#/core/store';
import { ErrorScreen, errorScreenTypes } from '#/ui';
import { useGigRequest } from '../useGigRequest';
import { CreatorsHeader } from './CreatorsHeader';
import { HelpPageStyles } from './HelpPageStyles';

type HelpPageProps<Data> = {
  title: string;
  /**
   * Takes the session token as an argument, so a page need not read it itself.
   */
  request: (jwtToken: string) => Promise<Data>;
  /**
   * Called only once data exists, so it needs no loading or empty case of its own.
   */
  children: (data: Data) => ReactNode;
};

/** A read-only page that loads its content when it opens. */
export function HelpPage<Data>({ title, request, children }: HelpPageProps<Data>) {
  const palette = usePalette();
  const styles = HelpPageStyles(palette);
  // `undefined` means nothing has arrived yet. A request that resolves to `undefined` would
  // therefore never leave the blank state, whereas null or an empty list counts as content.
  const [data, setData] = useState<Data>();
  const { isLoading, reload } = useGigRequest(request, setData);
  // Used only while there is no data, so a reload that fails later does not replace content
  // already on screen.
  const blank = isLoading ? (
    <ActivityIndicator accessibilityLabel="Loading" color={palette.primaryText} style={styles.fill} />
  ) : (
    <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={reload} />
  );
  return (
    <CreatorsHeader title={title}>
      {data === undefined ? (
        blank
      ) : (
        <ScrollView contentContainerStyle={styles.page}>{children(data)}</ScrollView>
      )}
    </CreatorsHeader>
  );
}
