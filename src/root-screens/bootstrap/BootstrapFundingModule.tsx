import { type LazyComponent } from '~/platform/lazyComponent';
import { RootScreen } from './RootScreen';

/** The root screens of the funding and hub packages; their adapters bring the package's own providers. */
export const BootstrapFundingModule = <P extends object>(Component: LazyComponent<P>) =>
  function FundingModule(props: P) {
    return (
      <RootScreen componentsToPreload={[Component]}>
        <Component {...props} />
      </RootScreen>
    );
  };
