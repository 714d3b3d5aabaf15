import { type ReactNode } from 'react';
import { type LazyComponent, lazyComponent } from '~/platform/lazyComponent';
import { RootScreen } from './RootScreen';

/** Lazy-loaded, because only the native detail screens need its context providers and translations. */
const HalvixComponentsWrapper = lazyComponent<{ children?: ReactNode }>(
  async () => (await import('../root-adapters/HalvixComponentsWrapper')).HalvixComponentsWrapper,
);

/** Creates a root screen from a component of the native-screens package. */
export const BootstrapHalvixModule = <P extends object>(Component: LazyComponent<P>) =>
  function HalvixModule(props: P) {
    return (
      <RootScreen componentsToPreload={[HalvixComponentsWrapper, Component]}>
        <HalvixComponentsWrapper>
          <Component {...props} />
        </HalvixComponentsWrapper>
      </RootScreen>
    );
  };
