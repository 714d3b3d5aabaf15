import { type ReactNode, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import {
  GridBasis,
  Locale,
  LocaleProvider,
  PembloProvider,
  Spinner,
  Tabs,
  TabsVariant,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  Theme,
  ToastProvider,
  useTheme,
  ZoneProvider,
} from '~/design-system';
import { ModalProvider } from '~/design-system/funding';
import { type FundingApi, FundingApiContext, SettingsProvider, translations } from '~/funding-frontend';
import { BaseErrorBoundary, HostTypeProvider, LoadFailed, Router, SelectProvider, useResponsive } from '~/page-kit';
import { crashReporting } from '~/platform/crashReporting';
import { usePageTitle } from '../pageTitle';
import { type Client, sandboxControl } from './sandboxControl';
import { getClientPanels, type PanelProps } from './panels';
import { useSandboxData } from './useSandboxData';

const noop = () => undefined;

/** The staff website has its own sign-in, so the embedded pages send requests without a token. */
const api: FundingApi = {
  source: 'feadmin',
  isFeAdmin: true,
  isAuth0Enabled: false,
  getToken: () => null,
  logout: noop,
  redirectToAgreementsPage: noop,
  redirectToVerifyEmailPage: noop,
};

/**
 * Website for the broker's staff, with a client list and the panels for the selected client. Always in English and in
 * the light theme.
 */
export const BackOffice = () => (
  <BackOfficeProviders>
    <ClientList />
  </BackOfficeProviders>
);

const BackOfficeProviders = ({ children }: { children: ReactNode }) => (
  <SettingsProvider>
    <HostTypeProvider hostType="backOffice">
      <PembloProvider theme={Theme.Light} locale={Locale.en}>
        <LocaleProvider translations={translations} locale={Locale.en}>
          <ZoneProvider>
            <Router>
              <FundingApiContext value={api}>
                <ToastProvider>
                  <ModalProvider>
                    <SelectProvider>{children}</SelectProvider>
                  </ModalProvider>
                </ToastProvider>
              </FundingApiContext>
            </Router>
          </ZoneProvider>
        </LocaleProvider>
      </PembloProvider>
    </HostTypeProvider>
  </SettingsProvider>
);

function ClientList() {
  const { colors } = useTheme();
  const { isSmallOrLess } = useResponsive();
  const { data: clients, failed, refresh } = useSandboxData(sandboxControl.getClients);
  const [selectedUserId, setSelectedUserId] = useState<number>();
  const client = clients?.find(({ user_id }) => user_id === selectedUserId) ?? clients?.[0];
  return (
    <ScrollView
      style={{ backgroundColor: colors.background }}
      contentContainerStyle={[styles.page, isSmallOrLess && styles.narrow]}
    >
      <Text role="heading" aria-level={1} size={TextSize.size24} weight={TextWeight.Medium}>
        Back office
      </Text>
      {!clients && (failed ? <LoadFailed onRetry={refresh} /> : <Spinner />)}
      <View style={styles.columns}>
        <View role="radiogroup" aria-label="Clients" style={styles.clients}>
          {clients?.map((listedClient) => (
            <ClientRow
              key={listedClient.user_id}
              client={listedClient}
              isSelected={listedClient === client}
              onPress={() => setSelectedUserId(listedClient.user_id)}
            />
          ))}
        </View>
        {client && <ClientPanels client={client} onClientSelect={({ user_id }) => setSelectedUserId(user_id)} />}
      </View>
    </ScrollView>
  );
}

function ClientRow({ client, isSelected, onPress }: { client: Client; isSelected: boolean; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.client, { backgroundColor: isSelected ? colors.backgroundInfo : colors.backgroundPrimary }]}
    >
      <Text weight={TextWeight.Medium}>{client.full_name}</Text>
      <Text size={TextSize.size12} variant={TextVariant.Secondary}>
        {`${client.user_id} · division ${client.division_id}`}
      </Text>
    </Pressable>
  );
}

/** When the user selects another client, the same tab stays open if it is available for that client. */
function ClientPanels({ client, onClientSelect }: PanelProps) {
  const { colors } = useTheme();
  const [selectedTitle, setSelectedTitle] = useState<string>();
  const panels = getClientPanels(client);
  const selectedIndex = Math.max(
    panels.findIndex(({ title }) => title === selectedTitle),
    0,
  );
  const panel = panels[selectedIndex];
  usePageTitle(panel?.title);
  if (!panel) return null;
  const { title, Panel } = panel;
  return (
    <View style={[styles.panels, { backgroundColor: colors.backgroundPrimary }]}>
      <Tabs
        aria-label="Panels"
        variant={TabsVariant.Web}
        tabs={panels.map(({ title }) => ({ label: title }))}
        selected={selectedIndex}
        onChange={(index) => setSelectedTitle(panels[index]?.title)}
      />
      <View style={styles.panel}>
        <BaseErrorBoundary
          key={`${client.user_id} ${title}`}
          onFailure={(error, info) => crashReporting.captureException(error, info)}
          fallback={(reset) => <LoadFailed onRetry={reset} />}
        >
          <Panel client={client} onClientSelect={onClientSelect} />
        </BaseErrorBoundary>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 1200, alignSelf: 'center', gap: 2 * GridBasis, padding: 3 * GridBasis },
  narrow: { padding: GridBasis },
  columns: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: 2 * GridBasis },
  clients: { flexGrow: 1, flexBasis: 200, gap: GridBasis },
  client: { padding: 1.5 * GridBasis, borderRadius: GridBasis },
  // The panels take up most of the width next to the client list. If there isn't enough space for both, the panels wrap
  // below the list and both fill the page.
  panels: { flexGrow: 50, flexBasis: 480, flexShrink: 1, borderRadius: GridBasis, overflow: 'hidden' },
  panel: { padding: 2 * GridBasis },
});
