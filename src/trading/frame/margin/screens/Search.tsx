import { type NativeStackScreenProps } from '@react-navigation/native-stack';
import { useFlag } from '../../../data/flags/useFlag';
import { withSafeArea } from '../../../screen-kit/device/withSafeArea';
import { contents } from '../../navigation/contents';
import { goHome } from '../../../screen-kit/navigation/goHome';
import { type MarginStackParamList } from '../../../screen-kit/navigation/routes';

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
