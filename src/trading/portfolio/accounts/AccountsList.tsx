import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '~/app-shell/auth';
import { Fund, useAppConfig } from '~/app-shell/trading-config';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  IllustrationName,
  SegmentedControl,
  SegmentedControlSize,
  StaticMessage,
  useLocale,
  useTheme,
} from '~/design-system';
import { useUserExtendedQuery } from '../../data/account/useUserExtendedQuery';
import { addAccountType } from '../../data/account/addAccountType';
import { useMaintenanceWindow } from '../../data/account/useMaintenanceWindow';
import { useResponsiveIllustration } from '../../markets/lists/useResponsiveIllustration';
import { AccountCardList } from './AccountCardList';
import { AccountsListHeader } from './AccountsListHeader';
import { MaintenanceWindowCard } from './MaintenanceWindowCard';
import { MaintenanceWindowContent } from './MaintenanceWindowContent';
import { useOpenLiveAccountApplication } from './useOpenLiveAccountApplication';

/**
 * Maximum width of the accounts list, in pixels. In a wider list, it would be difficult to see which value belongs to
 * which label.
 */
const MAX_LIST_WIDTH = 576;

const funds = [Fund.LIVE, Fund.DEMO] as const;

export type AccountsListProps = { closeDrawer?: () => void; skipUpdates?: boolean };

/**
 * List of the user's live or practice accounts, with buttons for selecting and funding an account, applying for a live
 * account and signing out. If `skipUpdates` is set, it renders nothing and receives no live values, but remembers
 * whether the user was viewing live or practice accounts.
 */
export function AccountsList({ closeDrawer, skipUpdates = false }: AccountsListProps) {
  const { selectedAccount } = useAppConfig();
  const { data: user } = useUserExtendedQuery();
  const [selectedFund, setFund] = useState<Fund>(selectedAccount.fund);
  const maintenance = useMaintenanceWindow()?.currentMaintenance;
  if (!user || skipUpdates) return null;

  const accounts = user.accounts.map(addAccountType);
  // Falls back to the live accounts if the user has no practice accounts. The selected account may have been a practice
  // account that no longer exists.
  const hasDemo = accounts.some((account) => account.fund === Fund.DEMO);
  const fund = hasDemo ? selectedFund : Fund.LIVE;
  const visibleAccounts = accounts.filter(
    ({ disabled, type, ...account }) =>
      !disabled && account.fund === fund && type !== 'KJ' && !(type && maintenance?.maintenanceTypes?.includes(type)),
  );
  const maintenanceCard = maintenance && (
    <MaintenanceWindowCard>
      <MaintenanceWindowContent eta={maintenance.to} />
    </MaintenanceWindowCard>
  );
  return (
    <AccountsListLayout>
      <AccountsListHeader />
      {hasDemo && <FundSwitch fund={fund} onChange={setFund} />}
      {visibleAccounts.length > 0 ? (
        <>
          {maintenanceCard}
          <AccountCardList key={fund} accounts={visibleAccounts} fund={fund} closeDrawer={closeDrawer} />
        </>
      ) : (
        <View style={styles.remaining}>{maintenanceCard ?? <AccountsEmptyState fund={fund} />}</View>
      )}
      <SignOut />
    </AccountsListLayout>
  );
}

function AccountsListLayout({ children }: { children: ReactNode }) {
  const { backgroundPrimary } = useTheme().colors;
  return (
    <View style={[styles.background, { backgroundColor: backgroundPrimary }]}>
      <View style={styles.list}>{children}</View>
    </View>
  );
}

function useFundLabel() {
  const { lang } = useLocale();
  return (fund: Fund) => lang(fund === Fund.LIVE ? 'flavour_live' : 'flavour_demo');
}

function FundSwitch({ fund, onChange }: { fund: Fund; onChange: (fund: Fund) => void }) {
  const getFundLabel = useFundLabel();
  const { lang } = useLocale();
  return (
    <SegmentedControl
      aria-label={lang('accounts')}
      size={SegmentedControlSize.Small}
      options={funds.map(getFundLabel)}
      selectedIndex={funds.indexOf(fund)}
      onChange={(index) => onChange(funds[index] ?? Fund.LIVE)}
    />
  );
}

function AccountsEmptyState({ fund }: { fund: Fund }) {
  const { lang } = useLocale();
  const getFundLabel = useFundLabel();
  const openApplication = useOpenLiveAccountApplication();
  return (
    <View style={styles.message}>
      <StaticMessage
        {...useResponsiveIllustration(IllustrationName.Orb, 199, 199)}
        primaryMessage={lang('no_account', { flavour: getFundLabel(fund) })}
        actionButtonTitle={fund === Fund.LIVE ? lang('open_live_account').toUpperCase() : ''}
        onPressCallback={() => void openApplication()}
      />
    </View>
  );
}

function SignOut() {
  const { lang } = useLocale();
  const { logout } = useAuth();
  return (
    <Button
      title={lang('signout').toUpperCase()}
      type={ButtonType.Tertiary}
      size={ButtonSize.Large}
      onPress={() => void logout()}
    />
  );
}

const styles = StyleSheet.create({
  background: { flex: 1, alignItems: 'center' },
  list: {
    flex: 1,
    width: '100%',
    maxWidth: MAX_LIST_WIDTH,
    gap: 2 * GridBasis,
    paddingHorizontal: 2 * GridBasis,
    paddingBottom: 2 * GridBasis,
  },
  remaining: { flex: 1 },
  message: { flex: 1, justifyContent: 'center' },
});
