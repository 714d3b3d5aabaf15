import { type LateComponent } from '~/platform/lateComponent';
import { RootScreen } from './RootScreen';

/** The root screens of the funding and hub packages; their adapters bring the package's own providers. */
export const BootstrapFundingModule = <P extends object>(Component: LateComponent<P>) =>
  function FundingModule(props: P) {
    return (
      <RootScreen ahead={[Component]}>
        <Component {...props} />
      </RootScreen>
    );
  };
