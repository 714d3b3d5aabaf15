import { useNavigation } from '@react-navigation/native';
import { Activity, type ReactNode, useState } from 'react';
import { useLocale, useTheme } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { useFlag } from '../../data/flags/useFlag';
import { type StatType } from '../../components/account-stats/StatType';
import { screenComponents } from '../navigation/screenComponents';
import { type HomeTabParamList, type MarginNavigation } from '../../screen-kit/navigation/routes';
import { useModalHandler } from '../sheets/useModalHandler';
import { useIsAccountDisabled } from '../../data/account/useIsAccountDisabled';
import { useActiveTab } from './useActiveTab';

const { InstrumentsHeader, PortfolioHeader, SettingsHeader, LabsHeader } = screenComponents;

/** Home screen header for the selected tab. */
export function Header() {
  const navigation = useNavigation<MarginNavigation>();
  const isDisabled = useIsAccountDisabled();
  const hasBrowser = useFlag('currentTicket');
  const hasBell = useFlag('currentDesign');
  const { handleDisplayMarginInfoModal, handleExplanationModal, handleCloseModal } = useModalHandler({ navigation });

  const sharedProps = {
    onInfoPress: handleDisplayMarginInfoModal,
    onStatLongPress: (statType: StatType) => handleExplanationModal({ statType, onClose: handleCloseModal }),
  };
  // Disabled accounts don't have these routes.
  const createOpener = (route: 'InstrumentBrowserNavigator' | 'Search' | 'EditWatchlist' | 'Notifications') =>
    isDisabled ? undefined : () => navigation.navigate(route);
  return (
    <>
      <TabHeader tab="Instruments">
        <InstrumentsHeader
          {...sharedProps}
          isSearchVisible={!isDisabled}
          onSearchPress={createOpener(hasBrowser ? 'InstrumentBrowserNavigator' : 'Search')}
          onEditPress={createOpener('EditWatchlist')}
          onNotificationsPress={hasBell ? createOpener('Notifications') : undefined}
        />
      </TabHeader>
      <TabHeader tab="Portfolio">
        <PortfolioHeader {...sharedProps} />
      </TabHeader>
      <TabHeader tab="Settings">
        <SettingsHeader {...sharedProps} />
      </TabHeader>
      <TabHeader tab="Labs">
        <LabsHeader />
      </TabHeader>
    </>
  );
}

/**
 * Mounts the header when its tab is first opened. Afterwards, the header is only hidden, so that it reappears
 * immediately.
 */
function TabHeader({ tab, children }: { tab: keyof HomeTabParamList; children: ReactNode }) {
  const isShown = useActiveTab() === tab;
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown && !wasShown) setWasShown(true);

  // Some hidden components miss context updates. For example, a white title could reappear on a white background. To
  // avoid this, the header is remounted when the theme, language or account changes.
  const { type: theme } = useTheme();
  const { locale } = useLocale();
  const { id } = useAccount();
  return (
    wasShown && (
      <Activity key={`${theme} ${locale} ${id}`} mode={isShown ? 'visible' : 'hidden'}>
        {children}
      </Activity>
    )
  );
}
