import { type Module } from '../../app-shell/trading-config';
import { type LateComponent } from '~/platform/lateComponent';
import { QuenroConfigWrapper } from './QuenroConfigWrapper';
import { RootScreen } from './RootScreen';

/** The root screens of the trading package. */
export const BootstrapQuenroModule = <P extends object>(Component: LateComponent<P>, module: Module) =>
  function QuenroModule(props: P) {
    return (
      <RootScreen ahead={[Component]}>
        <QuenroConfigWrapper module={module}>
          <Component {...props} />
        </QuenroConfigWrapper>
      </RootScreen>
    );
  };
