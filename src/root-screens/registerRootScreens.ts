import { AppRegistry } from 'react-native';
import * as rootScreens from './rootScreens';

/** Registers the root screens by name, so that the host can mount them. */
export function registerRootScreens() {
  for (const [name, screen] of Object.entries(rootScreens))
    AppRegistry.registerComponent(name, () => screen as React.ComponentType);
}
