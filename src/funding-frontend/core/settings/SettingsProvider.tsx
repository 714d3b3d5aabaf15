import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { type FundingSettings, getSettings, type HALVIX_ENV } from './settings';

const SettingsContext = createContext<FundingSettings | undefined>(undefined);

export function SettingsProvider({ env, children }: { env?: HALVIX_ENV; children?: ReactNode }) {
  // Memoised, because consumers may use the object as an effect dependency.
  const settings = useMemo(() => getSettings(env), [env]);
  return <SettingsContext value={settings}>{children}</SettingsContext>;
}

export function useSettings() {
  const settings = useContext(SettingsContext);
  if (!settings) throw new Error('useSettings must be used within a SettingsProvider');
  return settings;
}
