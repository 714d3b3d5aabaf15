import { type LazyComponent } from '~/platform/lazyComponent';
import { RootScreen } from './RootScreen';

/** Creates a root screen of the funding or hub package. The screen's adapter adds the package's own providers. */
export const BootstrapFundingModule = <P extends object>(Component: LazyComponent<P>) =>
  function FundingModule(props: P) {
    return (
      <RootScreen componentsToPreload={[Component]}>
        <Component {...props} />
      </RootScreen>
    );
  };
