import { type ReactNode } from 'react';
import { type LateComponent, lateComponent } from '~/platform/lateComponent';
import { RootScreen } from './RootScreen';

/** Only the native detail screens need the older design and its texts. */
const HalvixComponentsWrapper = lateComponent<{ children?: ReactNode }>(
  async () => (await import('../root-adapters/HalvixComponentsWrapper')).HalvixComponentsWrapper,
);

/** The native detail screens. */
export const BootstrapHalvixModule = <P extends object>(Component: LateComponent<P>) =>
  function HalvixModule(props: P) {
    return (
      <RootScreen ahead={[HalvixComponentsWrapper, Component]}>
        <HalvixComponentsWrapper>
          <Component {...props} />
        </HalvixComponentsWrapper>
      </RootScreen>
    );
  };
