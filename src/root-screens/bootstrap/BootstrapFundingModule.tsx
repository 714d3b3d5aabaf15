import { type ComponentType } from 'react';
import { RootScreen } from './RootScreen';

/** The root screens of the funding and hub packages; their adapters bring the package's own providers. */
export const BootstrapFundingModule = <P extends object>(Component: ComponentType<P>) =>
  function FundingModule(props: P) {
    return (
      <RootScreen>
        <Component {...props} />
      </RootScreen>
    );
  };
