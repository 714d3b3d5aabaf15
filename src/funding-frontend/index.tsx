import { type ReactNode } from 'react';
import { type Locale, PembloProvider, type Theme } from '~/design-system';
import { type DispatchListenerRef } from '~/app-shell/host-messages';
import { NamedPanel } from '~/app-shell/store';

/** The environments of the funding package. */
export const HALVIX_ENV = { Dev: 'DEV', UAT: 'UAT', Stage: 'STAGE', Prod: 'PROD' } as const;
export type HALVIX_ENV = (typeof HALVIX_ENV)[keyof typeof HALVIX_ENV];

/** The host events that the funding flows know. */
export const HalvixActions = {
  APP_FOREGROUND: 'APP_FOREGROUND',
  CARD_SCAN_FINISHED: 'CARD_SCAN_FINISHED',
} as const;

/** An account as the funding back end lists it; the fields that the host's card payment needs. */
export type FundingTradingAccount = {
  ng_account_id?: string | null;
  account_identifier: number | string;
  discriminator?: string | null;
  currency: string;
  name: string;
};
export type FundingUser = { division_id: number | string };

export type BootstrapProps = { theme: Theme; locale: Locale; env: HALVIX_ENV; children?: ReactNode };

export type FundingBootstrapProps = {
  initialAccountId: string | null;
  /** "demo" in any letter case is the demo mode, anything else live. */
  appEnv: string;
  dispatchListenerRef: DispatchListenerRef;
};
type CardScanProps = { onCardScan: (kind: string) => void };
export type DepositProps = FundingBootstrapProps &
  CardScanProps & {
    onNavbarClose: () => void;
    onRedirectToCardPayment: (account: FundingTradingAccount, user: FundingUser) => void;
  };
export type WithdrawalProps = FundingBootstrapProps & CardScanProps & { onClose: () => void };
export type TransferProps = FundingBootstrapProps & { onClose: () => void };

export const Bootstrap = ({ theme, locale, children }: BootstrapProps) => (
  <PembloProvider theme={theme} locale={locale}>
    {children}
  </PembloProvider>
);

export const Deposit = ({ onNavbarClose }: DepositProps) => <NamedPanel name="Deposit" onClose={onNavbarClose} />;
export const Withdrawal = ({ onClose }: WithdrawalProps) => <NamedPanel name="Withdrawal" onClose={onClose} />;
export const Transfer = ({ onClose }: TransferProps) => <NamedPanel name="Transfer" onClose={onClose} />;
