import { useNavigation } from '@react-navigation/native';
import { MarginPortfolioTabs } from '../../../data/enumerations/portfolioTabs';
import { navigateToHomeTab } from '../../../screen-kit/navigation/navigateToHomeTab';
import { useCloseScreen } from '../../../screen-kit/navigation/removeRoute';
import { type MarginNavigation } from '../../../screen-kit/navigation/routes';

/**
 * Returns a function that closes the calling screen. If `popBack` is true, the previous screen reappears. Otherwise,
 * the given portfolio list opens.
 */
export function useGoBackOrToPortfolio(
  popBack: boolean | undefined,
  list: keyof typeof MarginPortfolioTabs,
): () => void {
  const navigation = useNavigation<MarginNavigation>();
  const closeScreen = useCloseScreen();
  return popBack
    ? closeScreen
    : () => navigateToHomeTab(navigation, 'Portfolio', { selectedIndex: MarginPortfolioTabs[list].tabIndex });
}
