/*
 * Puts together the home screen of a spot account from three tabs and a header that opens
 * explanation sheets. The normal and the disabled variant share the header and titles, and differ
 * only in what the Instruments and Portfolio tabs show. The header uses `useSheetOpener` directly,
 * since it needs just two sheets.
 */
import { useNavigation } from '@react-navigation/native';
import { type SpotNavigation } from '../../screen-kit/navigation/routes';
import { NavigationHeader } from '../../spot/header/NavigationHeader';
import { Disabled } from '../home/Disabled';
import { HomeTabs } from '../home/HomeTabs';
import { HomeWrapper } from '../home/HomeWrapper';
import { useActiveTab } from '../home/useActiveTab';
import { Settings } from '../settings/Settings';
import { EXPLANATION_DIALOG_HEIGHT } from '../sheets/useModalHandler';
import { sheetComponents } from '../sheets/sheetComponents';
import { useSheetOpener } from '../../screen-kit/sheets/useSheetOpener';
import { Instruments } from './Instruments';
import { Portfolio } from './Portfolio';

const titles = { Instruments: 'cryptocurrencies' } as const;

/** Home screen for spot accounts. */
export const Home = () => (
  <HomeWrapper header={Header}>
    <HomeTabs titles={titles} screens={{ Instruments, Portfolio, Settings }} />
  </HomeWrapper>
);

/** Home screen for disabled spot accounts, where only the settings are available. */
export const HomeDisabled = () => (
  <HomeWrapper header={Header}>
    <HomeTabs titles={titles} screens={{ Instruments: Disabled, Portfolio: Disabled, Settings }} />
  </HomeWrapper>
);

function Header() {
  const navigation = useNavigation<SpotNavigation>();
  const { opener, closeLatest } = useSheetOpener(navigation);
  // Prepared once per render and called with the pressed statistic. `closeLatest` comes from the
  // same hook call and goes along as `onClose`, so the dialog can close itself.
  const openExplanation = opener(
    'what_are_these_values',
    sheetComponents.StatExplanationDialog,
    EXPLANATION_DIALOG_HEIGHT,
  );
  // Used as a key, so a change of tab mounts a new `NavigationHeader` and drops its local state,
  // while this component stays mounted.
  const tab = useActiveTab();
  return (
    <NavigationHeader
      // Closes the header's drawer when the user switches tabs.
      key={tab}
      onInfoPress={() => opener('what_are_these_values', sheetComponents.AccountInfoDrawer, 320)({})}
      onStatPress={(statType) => openExplanation({ statType, onClose: closeLatest })}
    />
  );
}
