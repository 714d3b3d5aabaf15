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
 * Removes this one route from its stack, wherever it is by now; nothing happens when it has gone.
 * iPhones can't take a modal screen out from under another one, so there a covered route goes when it is on top again.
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

/** The type wants an action, the library takes nothing for none. */
const noAction = undefined as never;

/** Closes the calling screen. Asked twice, it still closes only itself. */
export function useCloseScreen(): () => void {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () => removeRoute(navigation, key);
}
