import { useNavigation } from '@react-navigation/native';
import { type HomeTabNavigation } from '../../screen-kit/navigation/routes';
import { Labs } from './Labs';

const cardRoutes = { News: 'News', Calendar: 'EconomicCalendar', TradersSentiment: 'TradersSentiment' } as const;

/** Home tab that opens the news, calendar and sentiment screens. */
export function LabsListScreen() {
  const navigation = useNavigation<HomeTabNavigation>();
  return <Labs onCardPress={(key) => navigation.navigate(cardRoutes[key])} />;
}
