import {
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigation,
  useRoute,
} from '@react-navigation/native';

type Navigation = Pick<NavigationProp<ParamListBase>, 'dispatch'>;

/** Removes this one route from its stack, wherever it is by now; nothing happens when it has gone. */
export const leaveRoute = (navigation: Navigation, key: string) =>
  navigation.dispatch((state) =>
    state.routes.some((route) => route.key === key)
      ? { ...StackActions.pop(), source: key, target: state.key }
      : // Nothing to do: the type wants an action, the library takes nothing for none.
        (undefined as never),
  );

/** Closes the calling screen. Asked twice, it still closes only itself. */
export function useLeave(): () => void {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () => leaveRoute(navigation, key);
}
