import { useNavigation } from '@react-navigation/native';
import { Activity, type ReactNode, useState } from 'react';
import { useLocale, useTheme } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { useFlag } from '../../data/flags/useFlag';
import { type StatType } from '../../components/account-figures/StatType';
import { contents } from '../navigation/contents';
import { type HomeTabParamList, type MarginNavigation } from '../../screen-kit/navigation/routes';
import { useModalHandler } from '../sheets/useModalHandler';
import { useIsDisabled } from '../../data/account/useIsDisabled';
import { useOpenTab } from './useOpenTab';

const { InstrumentsHeader, PortfolioHeader, SettingsHeader, LabsHeader } = contents;

/** The bar above the tabs of a home: each tab has its own. */
export function Header() {
  const navigation = useNavigation<MarginNavigation>();
  const isDisabled = useIsDisabled();
  const hasBrowser = useFlag('currentTicket');
  const hasBell = useFlag('currentDesign');
  const { handleDisplayMarginInfoModal, handleExplanationModal, handleCloseModal } = useModalHandler({ navigation });

  const common = {
    onInfoPress: handleDisplayMarginInfoModal,
    onStatLongPress: (statType: StatType) => handleExplanationModal({ statType, onClose: handleCloseModal }),
  };
  // A disabled account has none of the routes that these lead to.
  const open = (route: 'InstrumentBrowserNavigator' | 'Search' | 'EditWatchlist' | 'Notifications') =>
    isDisabled ? undefined : () => navigation.navigate(route);
  return (
    <>
      <Above tab="Instruments">
        <InstrumentsHeader
          {...common}
          isSearchVisible={!isDisabled}
          onSearchPress={open(hasBrowser ? 'InstrumentBrowserNavigator' : 'Search')}
          onEditPress={open('EditWatchlist')}
          onNotificationsPress={hasBell ? open('Notifications') : undefined}
        />
      </Above>
      <Above tab="Portfolio">
        <PortfolioHeader {...common} />
      </Above>
      <Above tab="Settings">
        <SettingsHeader {...common} />
      </Above>
      <Above tab="Labs">
        <LabsHeader />
      </Above>
    </>
  );
}

/** Drawn when its tab first opens, and from then on only put aside: the way back shall take no time. */
function Above({ tab, children }: { tab: keyof HomeTabParamList; children: ReactNode }) {
  const isShown = useOpenTab() === tab;
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown && !wasShown) setWasShown(true);

  // React doesn't tell all that is put aside of a new context, so that a white title would come back on a white ground.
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
