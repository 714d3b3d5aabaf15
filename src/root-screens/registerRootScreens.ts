import { AppRegistry } from 'react-native';
import * as rootScreens from './rootScreens';

/** Lets the host mount each root screen by its name. */
export function registerRootScreens() {
  for (const [name, screen] of Object.entries(rootScreens))
    AppRegistry.registerComponent(name, () => screen as React.ComponentType);
}
