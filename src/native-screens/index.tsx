/*
 * Exports the screens, the types of their props and the constants for exchanging messages with the
 * host. The screens render a `NamedPanel` with a fixed name. Apart from `onClose` of
 * `InstrumentInfo`, their props serve only to type the callers.
 */
import { type ComponentType } from 'react';
import { NamedPanel } from '~/app-shell/store';

export { HalvixModuleConfig, useModuleConfig } from './ModuleConfig';
export { translations } from './translations';
export { defaultTranslations, isLokaliseKey } from './translations/defaultTranslations';

/**
 * The constant and the type below share a name, so one import serves both as a value and as the
 * union of its strings.
 */
export const SplashScreenMode = { None: 'None', SignIn: 'SignIn', SignOut: 'SignOut', Loading: 'Loading' } as const;
export type SplashScreenMode = (typeof SplashScreenMode)[keyof typeof SplashScreenMode];

export const NativeTransactionDetailsActionType = {
  DailyFinancing: 'NATIVE_DAILY_FINANCING_SHOW',
  OrderFill: 'NATIVE_ORDER_FILL_SHOW',
} as const;
export type NativeTransactionDetailsActionType =
  (typeof NativeTransactionDetailsActionType)[keyof typeof NativeTransactionDetailsActionType];

export const TransactionsActionType = { NativeFullHistory: 'NATIVE_TRANSACTIONS_FULL_HISTORY' } as const;

export type InstrumentInfoProps = {
  instrumentID: string;
  accountID: string;
  displayFinancingInfo?: boolean;
  onClose?: () => void;
};
export type TransactionDetailsProps = { accountID: string; transactionID: string };
/**
 * `onOpenTransaction` takes the message type along with the ID, so the host can tell which details
 * screen to open.
 */
export type TransactionsProps = {
  accountID: string;
  bottomPadding?: number;
  onOpenTransaction?: (type: NativeTransactionDetailsActionType, transactionID: string) => void;
  onOpenTransactionHistory?: () => void;
};

/** Stands for a screen that is still to come. */
const panel =
  <P extends object>(name: string): ComponentType<P> =>
  () => <NamedPanel name={name} />;

/**
 * `panel` must be called at module level. Calling it during a render would create a new component
 * type each time, and React would remount the panel.
 */
export const Splash = panel<{ mode?: SplashScreenMode }>('Splash');
/**
 * Written out because components made by `panel` ignore their props, and this one has to pass
 * `onClose` on.
 */
export const InstrumentInfo = ({ onClose }: InstrumentInfoProps) => <NamedPanel name="Instrument" onClose={onClose} />;
export const OrderFill = panel<TransactionDetailsProps>('Order fill');
export const DailyFinancing = panel<TransactionDetailsProps>('Daily financing');
export const Transactions = panel<TransactionsProps>('Transactions');
export const SupportCode = panel('Support code');
