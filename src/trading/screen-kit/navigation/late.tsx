import { type ComponentType, useEffect, useState } from 'react';
import { Spinner } from '~/design-system';
import { crashReporting } from '~/platform/crashReporting';
import { LoadFailed } from './LoadFailed';

type Parts<Props> = {
  /** Stands above the wait. */
  Header?: ComponentType<Props>;
  Waiting?: ComponentType;
  Failed?: ComponentType<{ onRetry: () => void }>;
};

/**
 * A screen, or a part of one, that is loaded when it is first shown, in a browser from a file of its own:
 * `late(async () => (await import('…')).Search)`. Without a network it can be tried again.
 */
export function late<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  { Header, Waiting = Spinner, Failed = LoadFailed }: Parts<NoInfer<Props>> = {},
): ComponentType<Props> {
  let known: ComponentType<Props> | undefined;
  return function LateScreen(props: Props) {
    const [Screen, setScreen] = useState(() => known);
    const [attempt, setAttempt] = useState(0);
    const [failedAttempt, setFailedAttempt] = useState<number>();
    useEffect(() => {
      if (Screen) return undefined;
      let isWanted = true;
      load().then(
        (loaded) => {
          known = loaded;
          if (isWanted) setScreen(() => loaded);
        },
        (error: unknown) => {
          crashReporting.captureException(error);
          if (isWanted) setFailedAttempt(attempt);
        },
      );
      return () => {
        isWanted = false;
      };
    }, [attempt, Screen]);

    if (Screen) return <Screen {...props} />;
    return (
      <>
        {Header && <Header {...props} />}
        {failedAttempt === attempt ? <Failed onRetry={() => setAttempt(attempt + 1)} /> : <Waiting />}
      </>
    );
  };
}
