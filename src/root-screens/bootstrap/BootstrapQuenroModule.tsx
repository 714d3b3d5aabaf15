import { useEffect } from 'react';
import { type Module } from '../../app-shell/trading-config';
import { type LateComponent } from '~/platform/lateComponent';
import { QuenroConfigWrapper } from './QuenroConfigWrapper';
import { RootScreen } from './RootScreen';

/** The root screens of the trading package. */
export const BootstrapQuenroModule = <P extends object>(Component: LateComponent<P>, module: Module) =>
  function QuenroModule(props: P) {
    // The store waits before it reads the host's settings: time in which the screen's code can run.
    useEffect(() => Component.preload?.(), []);
    return (
      <RootScreen>
        <QuenroConfigWrapper module={module}>
          <Component {...props} />
        </QuenroConfigWrapper>
      </RootScreen>
    );
  };
