import { Platform, StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system/funding';
import { useResponsive } from '~/page-kit';
import { AccountFilter } from './AccountFilter';
import { CompactFilters } from './CompactFilters';
import { type HistoryFilters, type SelectedFilters, toHistoryFilters, toSelectedFilters } from './filters';
import { type HistoryQuery } from './historyQuery';
import { WideFilters } from './WideFilters';

type Props = {
  transactionTypes: HistoryFilters['types'];
  setTransactionTypes: (types: HistoryFilters['types']) => void;
  periodOfTime: HistoryFilters['period'];
  setPeriodOfTime: (period: HistoryFilters['period']) => void;
  transactionAccount: HistoryQuery['account'];
  setTranscationAccount: (account: HistoryQuery['account']) => void;
  transactionStatus: HistoryFilters['statuses'];
  setTransactionStatus: (statuses: HistoryFilters['statuses']) => void;
  /** Reloads the rows, even if no filter has changed. */
  refreshData: () => void;
};

/** Controlled filters for the funding history. */
export function FundingHistoryFilters(props: Props) {
  const { refreshData } = props;
  const { isSmallOrLess, isMediumOrLess } = useResponsive();
  const FilteringOptions = isSmallOrLess ? CompactFilters : WideFilters;
  const chosen = toSelectedFilters({
    types: props.transactionTypes,
    period: props.periodOfTime,
    statuses: props.transactionStatus,
  });
  const apply = (next: SelectedFilters) => {
    const { types, period, statuses } = toHistoryFilters(next);
    props.setTransactionTypes(types);
    props.setTransactionStatus(statuses);
    props.setPeriodOfTime(period);
    refreshData();
  };
  return (
    <View style={[styles.bar, { columnGap: isMediumOrLess ? '2%' : '1%' }]}>
      <AccountFilter
        account={props.transactionAccount}
        onChange={(account) => {
          props.setTranscationAccount(account);
          refreshData();
        }}
      />
      <FilteringOptions chosen={chosen} onApply={apply} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 1.5 * GridBasis,
    marginTop: 1.25 * GridBasis,
    zIndex: Platform.select({ web: 3, ios: 40 }),
  },
});
