/*
 * Wraps a trading component in the root screen and the configuration of the given module, and
 * passes its own props on to the component unchanged.
 */
import { type ComponentType } from 'react';
import { type Module } from '../trading-config';
import { QuenroConfigWrapper } from './QuenroConfigWrapper';
import { RootScreen } from './RootScreen';

/** The root screens of the trading package. */
export const BootstrapQuenroModule = <P extends object>(Component: ComponentType<P>, module: Module) =>
  function QuenroModule(props: P) {
    return (
      <RootScreen>
        <QuenroConfigWrapper module={module}>
          <Component {...props} />
        </QuenroConfigWrapper>
      </RootScreen>
    );
  };
