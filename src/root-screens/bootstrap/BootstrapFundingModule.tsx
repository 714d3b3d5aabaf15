import { useEffect } from 'react';
import { type LateComponent } from '~/platform/lateComponent';
import { RootScreen } from './RootScreen';

/** The root screens of the funding and hub packages; their adapters bring the package's own providers. */
export const BootstrapFundingModule = <P extends object>(Component: LateComponent<P>) =>
  function FundingModule(props: P) {
    // As in the trading package's screens, the code comes while the store waits for the host's settings.
    useEffect(() => Component.preload?.(), []);
    return (
      <RootScreen>
        <Component {...props} />
      </RootScreen>
    );
  };
