import { useNavigation } from '@react-navigation/native';
import { MarginPortfolioTabs } from '../../../data/enumerations/portfolioTabs';
import { goHome } from '../../../screen-kit/navigation/goHome';
import { useLeave } from '../../../screen-kit/navigation/leaveRoute';
import { type MarginNavigation } from '../../../screen-kit/navigation/routes';

/** Leaves the calling screen: to the one beneath, or to a list of the portfolio. */
export function useWayBack(popBack: boolean | undefined, list: keyof typeof MarginPortfolioTabs): () => void {
  const navigation = useNavigation<MarginNavigation>();
  const leave = useLeave();
  return popBack ? leave : () => goHome(navigation, 'Portfolio', { selectedIndex: MarginPortfolioTabs[list].tabIndex });
}
