import { type LazyComponent } from '~/platform/lazyComponent';
import { RootScreen } from './RootScreen';

/**
 * Creates a root screen from a component in `root-adapters`. The component itself adds the React context providers of
 * the funding or hub package.
 */
export const BootstrapFundingModule = <P extends object>(Component: LazyComponent<P>) =>
  function FundingModule(props: P) {
    return (
      <RootScreen componentsToPreload={[Component]}>
        <Component {...props} />
      </RootScreen>
    );
  };
