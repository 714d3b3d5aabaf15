/*
 * Renders only the list that belongs to the selected key of the navigation store, so choosing
 * another key unmounts the previous list and its local state is lost.
 */
import { View } from 'react-native';
import { GridBasis, useTheme } from '~/design-system';
import { useNavigationStoreValue } from '../../data/navigation/navigationStore';
import { portfolioLists } from './portfolioLists';
import { getPortfolioTabKey } from '../../screen-kit/navigation/portfolioTabs';

/** Shows the portfolio list that the user has selected in the header. */
export function PortfolioZelmo() {
  const List = portfolioLists[getPortfolioTabKey(useNavigationStoreValue('selectedPortfolio'))];
  const { colors } = useTheme();
  return (
    <View style={{ flex: 1, paddingTop: GridBasis, backgroundColor: colors.background }}>
      <List />
    </View>
  );
}
