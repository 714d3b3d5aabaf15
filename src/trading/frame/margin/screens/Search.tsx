import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { useFlag } from '../../../data/flags/useFlag';
import { withSafeArea } from '../../device/withSafeArea';
import { contents } from '../../navigation/contents';
import { goHome } from '../../navigation/goHome';
import { type MarginStackParamList } from '../../navigation/routes';

export function SearchContainer({ navigation, route }: NativeStackScreenProps<MarginStackParamList, 'Search'>) {
  const Screen = useFlag('restSearch') ? contents.Search : contents.LegacySearch;
  return (
    <Screen
      navigateToTicketScreen={(symbol, name, side) =>
        navigation.navigate('Ticket', { symbol, name, side, lastActiveScreen: route.name })
      }
      onNavigationGoBack={() => goHome(navigation, 'Instruments')}
    />
  );
}

export const Search = withSafeArea(SearchContainer);
