/*
 * Places a trading component inside `QuenroConfigWrapper`, which reads the host's settings from
 * the store and therefore has to be rendered below `RootScreen`. The module is fixed when the
 * screen is created.
 */
import { type Module } from '../../app-shell/trading-config';
import { type LazyComponent } from '~/platform/lazyComponent';
import { QuenroConfigWrapper } from './QuenroConfigWrapper';
import { RootScreen } from './RootScreen';

/** Creates a root screen from a component of the trading package. */
export const BootstrapQuenroModule = <P extends object>(Component: LazyComponent<P>, module: Module) =>
  function QuenroModule(props: P) {
    return (
      <RootScreen componentsToPreload={[Component]}>
        <QuenroConfigWrapper module={module}>
          <Component {...props} />
        </QuenroConfigWrapper>
      </RootScreen>
    );
  };
