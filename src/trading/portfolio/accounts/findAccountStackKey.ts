import { type NavigationState, type PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;

/** The key of the stack that holds the selected account's screens: the one inside the route "Account". */
export function findAccountStackKey(state: State | undefined, isInside = false): string | undefined {
  if (isInside) return state?.key;
  for (const { name, state: inner } of state?.routes ?? []) {
    const key = findAccountStackKey(inner, name === 'Account');
    if (key) return key;
  }
  return undefined;
}
