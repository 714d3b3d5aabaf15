import { View } from 'react-native';
import { GridBasis, useTheme } from '~/design-system';
import { useNavigationChoice } from '../../data/navigation/navigationStore';
import { portfolioLists } from './lists';
import { getPortfolioTabKey } from '../../screen-kit/navigation/portfolioTabs';

/** The one list of the portfolio that was picked in the header. */
export function PortfolioZelmo() {
  const List = portfolioLists[getPortfolioTabKey(useNavigationChoice('selectedPortfolio'))];
  const { colors } = useTheme();
  return (
    <View style={{ flex: 1, paddingTop: GridBasis, backgroundColor: colors.background }}>
      <List />
    </View>
  );
}
