import { createContext, type ReactNode, useContext } from 'react';

/** Where the withdrawal runs. */
export const WithdrawalMode = {
  /** In the app. */
  Halvix: 'halvix',
  /** In the portal. */
  WebApp: 'webApp',
} as const;
export type WithdrawalMode = (typeof WithdrawalMode)[keyof typeof WithdrawalMode];

type WithdrawalConfig = {
  isHalvixMode: boolean;
  /** Asks the host for a scan. */
  onCardScan?: (kind: string) => void;
};

const WithdrawalConfigContext = createContext<WithdrawalConfig>({ isHalvixMode: false });

export const useWithdrawalConfig = () => useContext(WithdrawalConfigContext);

type Props = Pick<WithdrawalConfig, 'onCardScan'> & { mode: WithdrawalMode; children: ReactNode };

/** What the steps know of the place where the withdrawal runs. */
export const WithdrawalConfigProvider = ({ mode, onCardScan, children }: Props) => (
  <WithdrawalConfigContext value={{ isHalvixMode: mode === WithdrawalMode.Halvix, onCardScan }}>
    {children}
  </WithdrawalConfigContext>
);
