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

/** Nothing until the settings are known. */
export const SettingsContext = createContext<HubSettings | null>(null);

export function useSettings() {
  const settings = useContext(SettingsContext);
  if (!settings) throw new Error('useSettings needs a SettingsProvider of the hub above it');
  return settings;
}

/** The environment record that a web build serves beside its page. */
export const fetchEnvironmentJson = async () => (await request<EnvironmentRecord>('/environment.json')).data;

type Props = {
  /** Without one, the page's own is read. */
  environment?: EnvironmentRecord;
  override?: Partial<DefaultSettings>;
  children?: ReactNode;
};

/** Gives the settings as they were at the start: later changes of its properties don't reach them. */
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

/** Without its settings the page has no language either, and perhaps no theme around it. */
const SettingsLoadError = () => (
  <LiveRegion isUrgent message={FAILURE} style={[styles.box, { backgroundColor: useTheme().colors.backgroundPrimary }]}>
    <Text align={TextAlign.Center}>{FAILURE}</Text>
    <View>
      <Button title="Reload" type={ButtonType.Secondary} size={ButtonSize.Medium} onPress={browser.reloadPage} />
    </View>
  </LiveRegion>
);

const styles = StyleSheet.create({ box: { alignItems: 'center', gap: 2 * GridBasis, padding: 2 * GridBasis } });
