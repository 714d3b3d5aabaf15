import { type NavigationState, type PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;

/**
 * Returns the key of the stack that contains the selected account's screens. This stack is nested in the "Account"
 * route.
 */
export function findAccountStackKey(state: State | undefined, isInside = false): string | undefined {
  if (isInside) return state?.key;
  for (const { name, state: inner } of state?.routes ?? []) {
    const key = findAccountStackKey(inner, name === 'Account');
    if (key) return key;
  }
  return undefined;
}
