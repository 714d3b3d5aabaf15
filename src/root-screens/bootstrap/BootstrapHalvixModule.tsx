import { type ReactNode, useEffect } from 'react';
import { type LateComponent, lateComponent } from '~/platform/lateComponent';
import { RootScreen } from './RootScreen';

/** Only the native detail screens need the older design and its texts. */
const HalvixComponentsWrapper = lateComponent<{ children?: ReactNode }>(
  async () => (await import('../root-adapters/HalvixComponentsWrapper')).HalvixComponentsWrapper,
);

/** The native detail screens. */
export const BootstrapHalvixModule = <P extends object>(Component: LateComponent<P>) =>
  function HalvixModule(props: P) {
    // As in the trading package's screens, the code comes while the store waits for the host's settings.
    useEffect(() => {
      HalvixComponentsWrapper.preload?.();
      Component.preload?.();
    }, []);
    return (
      <RootScreen>
        <HalvixComponentsWrapper>
          <Component {...props} />
        </HalvixComponentsWrapper>
      </RootScreen>
    );
  };
