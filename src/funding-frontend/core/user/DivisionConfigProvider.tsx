import { createContext, type ReactNode, useContext, useState } from 'react';
import { type HostType, useAsync, useHostType } from '~/page-kit';
import { useAjax } from '../api/useAjax';
import { type FundingDivisionConfig } from './FundingDivisionConfig';
import { useLoadErrorRedirect } from './useLoadErrorRedirect';

/** Null while the configuration is loading. An empty object if loading has failed. */
export const DivisionConfigContext = createContext<FundingDivisionConfig | null>(null);

export const useDivisionConfig = () => useContext(DivisionConfigContext);

export function useDivisionConfigInfo() {
  const { get } = useAjax();
  return { getDivisionConfigInfo: () => get<FundingDivisionConfig>('/api/v1/division-config') };
}

/**
 * Converts the instant ACH allowance to a number, and allows the one-step layout only in the portal and the back
 * office.
 */
export function normaliseDivisionConfig(config: FundingDivisionConfig, hostType: HostType): FundingDivisionConfig {
  const { oneStepDepositFlow, paymentMethods } = config;
  const ach = paymentMethods?.ach;
  return {
    ...config,
    ...(oneStepDepositFlow && { oneStepDepositFlow: hostType === 'portal' || hostType === 'backOffice' }),
    ...(ach?.isInstantAchEnabled && {
      paymentMethods: {
        ...paymentMethods,
        ach: { ...ach, instantAchCreditAllowance: Number.parseFloat(String(ach.instantAchCreditAllowance ?? 0)) },
      },
    }),
  };
}

type Props = {
  children?: ReactNode;
  /** If omitted, errors open the error page. */
  onError?: (error: unknown) => void;
  /** Called on each render while the user's division isn't allowed to use the funding screens. May throw. */
  onNotAllowedDivision: () => void;
};

export function DivisionConfigProvider({ children, onError, onNotAllowedDivision }: Props) {
  const { getDivisionConfigInfo } = useDivisionConfigInfo();
  const hostType = useHostType();
  const showFailure = useLoadErrorRedirect('division config fetch failed');
  const [config, setConfig] = useState<FundingDivisionConfig | null>(null);
  useAsync(
    getDivisionConfigInfo,
    (response) => setConfig(response ? normaliseDivisionConfig(response, hostType) : {}),
    (error) => {
      setConfig({});
      (onError ?? showFailure)(error);
    },
    [],
  );
  if (config?.isEnabled === false) onNotAllowedDivision();
  return <DivisionConfigContext value={config}>{children}</DivisionConfigContext>;
}
