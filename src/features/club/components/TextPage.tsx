/*
 * Frames a text page whose content follows the load: shimmer bars while it runs, an error screen
 * with a retry after a failure, and the children once `isMissing` is false. The caller decides
 * what counts as missing and supplies the action to dispatch.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useLoadOnOpen } from '#/core/hooks/useLoadOnOpen';
import { dispatchAndWait, useAppDispatch, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { ErrorScreen, errorScreenTypes, Shimmer } from '#/ui';
import { TextPageStyles } from './TextPageStyles';

type TextPageProps = {
  /** What the page holds, for screen readers: "the FAQs". */
  subject: string;
  /**
   * While this is true the children are not rendered, although the caller has already created
   * their elements.
   */
  isMissing: boolean;
  /**
   * Called inside the load callback, so the action is built when a load runs and not on each
   * render.
   */
  request: () => UnknownAction;
  children: ReactNode;
};

/** A page of the club's texts, which are fetched once per run. */
export function TextPage({ subject, isMissing, request, children }: TextPageProps) {
  const styles = TextPageStyles(usePalette());
  const dispatch = useAppDispatch();
  const { isLoading, hasFailed, retry } = useLoadOnOpen(isMissing, () =>
    dispatchAndWait(dispatch, request()),
  );
  return (
    <View style={styles.container}>
      {isLoading && (
        <View role="progressbar" aria-label={`Loading ${subject}`} style={styles.sections}>
          {[1, 2, 3, 4, 5].map((line) => (
            <Shimmer key={line} width="100%" height={vs(36)} />
          ))}
        </View>
      )}
      {hasFailed && <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={retry} />}
      {!isMissing && children}
    </View>
  );
}
