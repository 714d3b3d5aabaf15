import {
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { Platform } from 'react-native';

type Navigation = Pick<NavigationProp<ParamListBase>, 'dispatch'> & {
  addListener: (event: 'state', listener: () => void) => () => void;
};

/**
 * Removes a route from any position in its stack. No-op if the route no longer exists. iOS can't remove a modal screen
 * that is covered by another one, so the route is removed once it is on top again.
 */
export function removeRoute(navigation: Navigation, key: string) {
  navigation.dispatch(({ routes, key: target }) => {
    if (!routes.some((route) => route.key === key)) return noAction;
    if (Platform.OS !== 'ios' || routes.at(-1)?.key === key) return { ...StackActions.pop(), source: key, target };
    const stop = navigation.addListener('state', () => {
      stop();
      removeRoute(navigation, key);
    });
    return noAction;
  });
}

/** The types require an action, but the navigation library also accepts undefined. */
const noAction = undefined as never;

/** Returns an idempotent function that closes the calling screen. */
export function useCloseScreen(): () => void {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () => removeRoute(navigation, key);
}
