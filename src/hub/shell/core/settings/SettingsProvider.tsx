import { createContext, type ReactNode, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, GridBasis, Text, TextAlign, useTheme } from '~/design-system/hub';
import { useAsync } from '~/page-kit';
import { browser } from '~/platform/browser';
import { request } from '~/platform/http';
import { LiveRegion } from '~/platform/LiveRegion';
import { createSettings, type HubSettings } from './createSettings';
import { type DefaultSettings } from './defaultSettings';
import { type EnvironmentRecord } from './environmentRecords';

/** Null while loading. */
export const SettingsContext = createContext<HubSettings | null>(null);

export function useSettings() {
  const settings = useContext(SettingsContext);
  if (!settings) throw new Error("useSettings must be used within the hub's SettingsProvider");
  return settings;
}

/** Fetches the environment settings that a web build serves next to its page. */
export const fetchEnvironmentJson = async () => (await request<EnvironmentRecord>('/environment.json')).data;

type Props = {
  /** If omitted, the settings are fetched from the page's server. */
  environment?: EnvironmentRecord;
  override?: Partial<DefaultSettings>;
  children?: ReactNode;
};

/** Provides the hub's settings. Later changes to the props have no effect. */
export function SettingsProvider({ environment, override = {}, children }: Props) {
  const [settings, setSettings] = useState(() => (environment ? createSettings(environment, override) : null));
  const [hasFailed, setHasFailed] = useState(false);

  useAsync(
    async () => settings ?? createSettings(await fetchEnvironmentJson(), override),
    setSettings,
    () => setHasFailed(true),
    [],
  );

  if (hasFailed) return <SettingsLoadError />;
  return settings && <SettingsContext value={settings}>{children}</SettingsContext>;
}

const FAILURE = 'This page could not be loaded.';

/** Not translated, because it is rendered outside the hub's `LocaleProvider`. */
const SettingsLoadError = () => (
  <LiveRegion isUrgent message={FAILURE} style={[styles.box, { backgroundColor: useTheme().colors.backgroundPrimary }]}>
    <Text align={TextAlign.Center}>{FAILURE}</Text>
    <View>
      <Button title="Reload" type={ButtonType.Secondary} size={ButtonSize.Medium} onPress={browser.reloadPage} />
    </View>
  </LiveRegion>
);

const styles = StyleSheet.create({ box: { alignItems: 'center', gap: 2 * GridBasis, padding: 2 * GridBasis } });
