import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { usePalette } from '#/core/store';
import { logFailure } from '#/net/log';
import { LoadFailed } from './molecules/LoadFailed/LoadFailed';

type PlaceholderProps = {
  /** Set when the download has failed. */
  onRetry?: () => void;
};

/** Spinner, or the error with its retry. */
export function Placeholder({ onRetry }: PlaceholderProps) {
  const { primaryText } = usePalette();
  if (!onRetry) return <ActivityIndicator aria-label="Loading" color={primaryText} style={{ flex: 1 }} />;
  return (
    <LoadFailed message="That did not load. Please check your connection and try again." onRetry={onRetry} />
  );
}

/**
 * Whether only a reload can help: a new version has replaced the files that this page asks for, or something else has
 * arrived under their name. The browser would not ask again for a file that has arrived.
 */
async function needsReload(error: unknown) {
  const scripts = Array.from(document.body.querySelectorAll('script[src]'), (each) =>
    each.getAttribute('src'),
  );
  const response = await fetch(location.pathname, { cache: 'no-store' });
  const page = await response.text();
  const hasArrived = !(error instanceof Error && error.name === 'AsyncRequireError');
  return response.ok && (hasArrived || scripts.some((script) => script && !page.includes(`"${script}"`)));
}

/**
 * A component whose code is downloaded when it is first rendered. `lazy()` would keep a failed download for good and
 * take the whole app to its error page; this can ask again.
 */
export function deferred<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Waiting: ComponentType<PlaceholderProps> = Placeholder,
) {
  let Loaded: ComponentType<Props> | undefined;

  return function Deferred(props: Props) {
    const [tries, setTries] = useState(0);
    /** Number of finished tries. */
    const [ended, setEnded] = useState(0);
    useEffect(() => {
      if (Loaded) return;
      load()
        .then((component) => {
          Loaded = component;
        })
        .catch(async (error) => {
          logFailure('download', error);
          if (tries && (await needsReload(error).catch(() => false))) location.reload();
        })
        .finally(() => setEnded(tries + 1));
    }, [tries]);
    if (Loaded) return <Loaded {...props} />;
    return <Waiting onRetry={ended > tries ? () => setTries(ended) : undefined} />;
  };
}
