import { type ComponentType, useEffect, useState } from 'react';
import { Spinner } from '~/design-system';
import { type Cancel, runAfter } from '~/platform/clock';
import { crashReporting } from '~/platform/crashReporting';
import { addJitter } from '~/platform/addJitter';
import { LoadFailed } from './LoadFailed';

type LazyScreenOptions<Props> = {
  /** Shown above the loading or error view. */
  Header?: ComponentType<Props>;
  Loading?: ComponentType;
  Failed?: ComponentType<{ onRetry: () => void }>;
};

/** Interval between automatic retries, in milliseconds. */
const RETRY_INTERVAL_MS = 5000;

/**
 * Creates a screen, or part of one, whose code is loaded when it is first rendered. If loading fails, it shows an error
 * and retries automatically.
 *
 * @example
 *   lazyScreen(async () => (await import('…')).Search);
 */
export function lazyScreen<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  { Header, Loading = Spinner, Failed = LoadFailed }: LazyScreenOptions<NoInfer<Props>> = {},
): ComponentType<Props> {
  let loadedScreen: ComponentType<Props> | undefined;
  return function LazyScreen(props: Props) {
    const [Screen, setScreen] = useState(() => loadedScreen);
    const [attempt, setAttempt] = useState(0);
    const [hasFailed, setHasFailed] = useState(false);
    useEffect(() => {
      if (Screen) return undefined;
      let isMounted = true;
      let cancel: Cancel | undefined;
      const retryAutomatically = () => setAttempt((last) => last + 1);
      load().then(
        (loaded) => {
          loadedScreen = loaded;
          if (isMounted) setScreen(() => loaded);
        },
        (error: unknown) => {
          if (attempt === 0) crashReporting.captureException(error);
          if (!isMounted) return;
          setHasFailed(true);
          cancel = runAfter(addJitter(RETRY_INTERVAL_MS), retryAutomatically);
        },
      );
      return () => {
        isMounted = false;
        cancel?.();
      };
    }, [attempt, Screen]);

    const retry = () => {
      setHasFailed(false);
      setAttempt(attempt + 1);
    };
    if (Screen) return <Screen {...props} />;
    return (
      <>
        {Header && <Header {...props} />}
        {hasFailed ? <Failed onRetry={retry} /> : <Loading />}
      </>
    );
  };
}
