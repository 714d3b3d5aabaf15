/*
 * Connects the instrument search to navigation: a result opens the ticket, and going back leads to
 * the instruments tab.
 */
import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { useFlag } from '../../../data/flags/useFlag';
import { withSafeArea } from '../../../screen-kit/device/withSafeArea';
import { screenComponents } from '../../navigation/screenComponents';
import { navigateToHomeTab } from '../../../screen-kit/navigation/navigateToHomeTab';
import { type MarginStackParamList } from '../../../screen-kit/navigation/routes';

export function SearchContainer({ navigation, route }: NativeStackScreenProps<MarginStackParamList, 'Search'>) {
  const Screen = useFlag('restSearch') ? screenComponents.Search : screenComponents.LegacySearch;
  // The ticket is told that it was opened from this route through `lastActiveScreen`. Going back
  // names the home tab explicitly, so it doesn't depend on which screen was open before.
  return (
    <Screen
      navigateToTicketScreen={(symbol, name, side) =>
        navigation.navigate('Ticket', { symbol, name, side, lastActiveScreen: route.name })
      }
      onNavigationGoBack={() => navigateToHomeTab(navigation, 'Instruments')}
    />
  );
}

/**
 * The wrapped version adds the safe area; the container can be rendered without it.
 */
export const Search = withSafeArea(SearchContainer);
