import { createContext, type ReactNode, useContext } from 'react';

/** Environment in which the withdrawal runs. */
export const WithdrawalMode = {
  /** In the app. */
  Halvix: 'halvix',
  /** In the web portal. */
  WebApp: 'webApp',
} as const;
export type WithdrawalMode = (typeof WithdrawalMode)[keyof typeof WithdrawalMode];

type WithdrawalConfig = {
  isHalvixMode: boolean;
  onCardScan?: (kind: string) => void;
};

const WithdrawalConfigContext = createContext<WithdrawalConfig>({ isHalvixMode: false });

export const useWithdrawalConfig = () => useContext(WithdrawalConfigContext);

type Props = Pick<WithdrawalConfig, 'onCardScan'> & { mode: WithdrawalMode; children: ReactNode };

/** Provides the withdrawal steps with the mode and the host's card scanner. */
export const WithdrawalConfigProvider = ({ mode, onCardScan, children }: Props) => (
  <WithdrawalConfigContext value={{ isHalvixMode: mode === WithdrawalMode.Halvix, onCardScan }}>
    {children}
  </WithdrawalConfigContext>
);
