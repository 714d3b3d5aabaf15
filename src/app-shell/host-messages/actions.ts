/*
 * Describes the messages from screens to the host, as constants for the strings and types for the
 * accompanying data. The string unions are derived from the constants, and `NativeHostAction` ties
 * each message type to its fields, so checking `type` narrows a message to the right shape. All
 * checks happen at compile time, and nothing here validates a message at runtime.
 */
import { type Theme } from '~/design-system';

/** Types of the messages that screens can send to the host. */
export const NativeHostActionType = {
  SelectAccount: 'NATIVE_SELECT_ACCOUNT',
  AddAccountFunds: 'NATIVE_ADD_ACCOUNT_FUNDS',
  TransferAccountFunds: 'NATIVE_TRANSFER_ACCOUNT_FUNDS',
  WithdrawAccountFunds: 'NATIVE_WITHDRAW_ACCOUNT_FUNDS',
  DismissScreen: 'NATIVE_DISMISS_SCREEN',
  DismissCryptoActivation: 'NATIVE_DISMISS_CRYPTO_ACTIVATION',
  NavigateToScreen: 'NATIVE_NAVIGATE_TO_SCREEN',
  NavigateToScreenComponent: 'NAVIGATE_TO_SCREEN_COMPONENT',
  SelectInstrument: 'NATIVE_SELECT_INSTRUMENT',
  Logout: 'LOGOUT',
  UpdateContainerHeight: 'UPDATE_CONTAINER_HEIGHT',
  CryptoAccountCreated: 'CRYPTO_ACCOUNT_CREATED',
  SendAdjustEvent: 'SEND_ADJUST_EVENT',
  NativeOpenCardDeposit: 'NATIVE_OPEN_CARD_DEPOSIT',
  ShowCardScan: 'SHOW_CARD_SCAN',
  ShowCardGallery: 'SHOW_CARD_GALLERY',
  ReloadApp: 'RELOAD_APP',
  updateNotificationToken: 'UPDATE_NOTIFICATION_TOKEN',
  sendAccountError: 'SEND_ACCOUNT_ERROR',
  LogError: 'LOG_ERROR',
  AccountsListOpened: 'ACCOUNT_SWITCHER_UP_UI_OPENED',
  AccountsListClosed: 'ACCOUNT_SWITCHER_UP_UI_DISMISSED',
  OpenInAppBrowser: 'OPEN_IN_APP_BROWSER',
  SetUserPreferences: 'USER_SET_PREFERENCES',
  ShowDeveloperMenu: 'SHOW_DEVELOPER_MENU',
} as const;
/**
 * Shares its name with the constant, so one import serves as both value and type. It is a union of
 * the exact strings, such as 'LOGOUT', which depends on `as const` above. Without that, the values
 * would widen to `string` and no longer tell the messages apart.
 */
export type NativeHostActionType = (typeof NativeHostActionType)[keyof typeof NativeHostActionType];

/** Host screens that `NavigateToScreen` can open. */
export const NativeNavigateTo = {
  Activity: 'ACTIVITY',
  CardDeposit: 'CARD_DEPOSIT',
  SpotCryptoOnboarding: 'SPOT_CRYPTO_ONBOARDING',
} as const;
/**
 * Limits the payload of `NavigateToScreen` to these strings, whereas `NavigateToScreenComponent`
 * accepts any component name.
 */
export type NativeNavigateTo = (typeof NativeNavigateTo)[keyof typeof NativeNavigateTo];

/** Account sent with the deposit, transfer and withdrawal actions. */
export type HostFundingAccount = {
  id: string;
  type?: string;
  fund: string;
  name: string;
  currency: string;
  /** Division ID as a string, or an empty string if it is unknown. */
  division: string;
};

/**
 * Not interchangeable with `HostFundingAccount`. Here `type` is required and `fund` has a single
 * permitted value, while `division` may also be a number.
 */
export type CardDepositAccount = {
  id: string;
  type: string;
  currency: string;
  name: string;
  fund: 'LIVE';
  division: number | string;
};

/** Data for registering one of the user's accounts for push notifications. */
export type PushRegistration = { accountId: string; fund: string; mt5ServerId: string; deviceId?: string };

/**
 * Shorthand for looking up strings by key. For example, `Type['Logout']` is 'LOGOUT', so a string
 * changed in the constant also changes in the message type.
 */
type Type = typeof NativeHostActionType;
/**
 * Keys of the messages that consist of `type` alone. Each must exist in `NativeHostActionType`, or
 * the lookup below doesn't compile. An action that carries data needs its own member in
 * `NativeHostAction` instead, as a name listed here would also permit the message without its
 * data.
 */
type ActionWithoutFields =
  | 'DismissCryptoActivation'
  | 'SelectInstrument'
  | 'Logout'
  | 'CryptoAccountCreated'
  | 'ShowCardScan'
  | 'ShowCardGallery'
  | 'ReloadApp'
  | 'AccountsListOpened'
  | 'AccountsListClosed'
  | 'ShowDeveloperMenu';

/** Message to the host. Depending on the type, its fields are at the top level or in `payload`. */
export type NativeHostAction =
  | { type: Type[ActionWithoutFields] }
  | { type: Type['SelectAccount']; account: { id: string; type?: string; fund: string; division?: number } }
  | { type: Type['AddAccountFunds' | 'TransferAccountFunds' | 'WithdrawAccountFunds']; account: HostFundingAccount }
  | { type: Type['DismissScreen']; payload?: { torvekOneCreated: boolean } }
  | { type: Type['NavigateToScreen']; payload: NativeNavigateTo }
  | { type: Type['NavigateToScreenComponent']; payload: { component: string } }
  | { type: Type['UpdateContainerHeight']; height: number }
  | { type: Type['SendAdjustEvent']; event: unknown }
  | { type: Type['NativeOpenCardDeposit']; account: CardDepositAccount }
  | { type: Type['updateNotificationToken']; payload: PushRegistration[] }
  | { type: Type['sendAccountError']; errorMessage: string }
  | { type: Type['LogError']; message: string; stack?: string }
  | { type: Type['OpenInAppBrowser']; url: string }
  | { type: Type['SetUserPreferences']; preferences: { theme: Theme } }
  | { type: 'NATIVE_DAILY_FINANCING_SHOW' | 'NATIVE_ORDER_FILL_SHOW'; accountID: string; transactionID: string }
  | { type: 'NATIVE_TRANSACTIONS_FULL_HISTORY'; accountID: string };
