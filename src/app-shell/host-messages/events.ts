import { type HostMessage } from '~/platform/hostBridge';

export type NativeHostEvent = HostMessage;

/**
 * The token request is sent directly to the host instead of through the store. The host replies with the response
 * event.
 */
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

export type HostCardScanResult = {
  errorMessage?: string;
  /** Verification status of the card profile that the host has created from the scan, or "try_again". */
  status?: string;
  brand?: string;
  firstSix?: string;
  lastFour?: string;
  name?: string;
  encodedFirstSide?: string;
  encodedSecondSide?: string;
};
