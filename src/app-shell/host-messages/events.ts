import { type HostMessage } from '~/platform/hostBridge';

/** A message from the host. */
export type NativeHostEvent = HostMessage;

/** The token request goes to the host past the store; the host answers it with the response. */
export const AuthEvent = { Request: 'AUTH_REQUEST', Response: 'AUTH_RESPONSE' } as const;
export type AuthEvent = (typeof AuthEvent)[keyof typeof AuthEvent];

export const NativeHostEventType = {
  BridgeState: 'BRIDGE_STATE',
  AppForeground: 'APP_FOREGROUND',
  CardScanFinished: 'CARD_SCAN_FINISHED',
  AccountSwitcherOpened: 'RN_ACCOUNT_SWITCHER_OPENED',
  AccountSwitcherDismissed: 'RN_ACCOUNT_SWITCHER_DISMISSED',
} as const;
export type NativeHostEventType = (typeof NativeHostEventType)[keyof typeof NativeHostEventType];

/** The result of the host's card scan. */
export type HostCardScanResult = {
  errorMessage?: string;
  /** "try_again", or the verification state of the card profile that the host made from the scan. */
  status?: string;
  brand?: string;
  firstSix?: string;
  lastFour?: string;
  name?: string;
  encodedFirstSide?: string;
  encodedSecondSide?: string;
};
