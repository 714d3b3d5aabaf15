/*
 * Carries a screen's state and the function that sends its actions to the host as one context
 * value.
 */
import { createContext } from 'react';
import { Locale, Theme } from '~/design-system';
import { type NativeHostAction } from '../host-messages/actions';
import { type BridgeState, Environment } from './BridgeState';

type Store = [state: Partial<BridgeState>, dispatch: (action: NativeHostAction) => void];

/**
 * Applies to components without a provider, whose actions go nowhere.
 */
const defaultStore: Store = [
  { environment: Environment.Production, locale: Locale.en, theme: Theme.Light },
  () => undefined,
];

export const StoreContext = createContext(defaultStore);
