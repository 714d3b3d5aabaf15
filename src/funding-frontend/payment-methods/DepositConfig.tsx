import { createContext, type ReactNode, useContext } from 'react';
import { useRedirects } from '../core/ui/useRedirects';
import { type DepositAction } from './state/depositState';

/** Environment in which a deposit runs. */
export const DepositMode = {
  /** Native deposit screens in the app. */
  Halvix: 'halvix',
  /** Deposit page in the portal. */
  WebApp: 'webApp',
  /** Web page for card deposits that the app shows in a web view. */
  HalvixWebApp: 'halvixWebApp',
} as const;
export type DepositMode = (typeof DepositMode)[keyof typeof DepositMode];

export type DepositConfig = {
  mode: DepositMode;
  isHalvixMode: boolean;
  isHalvixWebMode: boolean;
  onDepositClose: () => void;
  showDepositLimit: boolean;
  /** Asks the embedding page or app to open a link. */
  openUrl: (url: string) => void;
  /** Asks the app to restart the deposit. */
  reset: () => void;
  onUpdate: (action: DepositAction) => void;
  onCardScan: (kind: string) => void;
};

const noop = () => undefined;
const defaultDepositConfig: DepositConfig = {
  mode: DepositMode.WebApp,
  isHalvixMode: false,
  isHalvixWebMode: false,
  onDepositClose: noop,
  showDepositLimit: true,
  openUrl: noop,
  reset: noop,
  onUpdate: noop,
  onCardScan: noop,
};

const DepositConfigContext = createContext(defaultDepositConfig);

export const useDepositConfig = () => useContext(DepositConfigContext);

type Props = Partial<Omit<DepositConfig, 'isHalvixMode' | 'isHalvixWebMode'>> & { children: ReactNode };

/** Provides the deposit mode and the host's callbacks to the steps of a deposit. */
export function DepositConfigProvider({ children, mode = defaultDepositConfig.mode, ...overrides }: Props) {
  const definedOverrides = Object.fromEntries(Object.entries(overrides).filter(([, value]) => value !== undefined));
  const config: DepositConfig = {
    ...defaultDepositConfig,
    ...definedOverrides,
    mode,
    isHalvixMode: mode === DepositMode.Halvix,
    isHalvixWebMode: mode === DepositMode.HalvixWebApp,
  };
  return <DepositConfigContext value={config}>{children}</DepositConfigContext>;
}

/** Returns a function that opens an external link. In a web view, the app opens it. */
export function useOpenExternalLink() {
  const { isHalvixWebMode, openUrl } = useDepositConfig();
  const { redirectTo } = useRedirects();
  return (url: string) => {
    if (isHalvixWebMode) openUrl(url);
    else void redirectTo(url);
  };
}
