import { Box, QuantityUnit, TradeLabelType, useLocale } from '~/design-system';
import { LegacyActivitySummary } from '../../components/activity-summary/ActivitySummary';
import { type ActivityLabelType, type TransactionReason } from '../../data/enumerations/activity';
import { ActivityTypeToTradeTypeMap, DealTitleMapLegacy } from '../../data/enumerations/conversions';
import { MarginPortfolioTabs } from '../../data/enumerations/portfolioTabs';
import { graphql } from '../../data/graphql/documents';
import { useGraphQLList } from '../../data/graphql/hooks';
import { useTradesStatus } from '../../data/graphql/useTradingStatus';
import { PAGINATION_LIMIT } from '../../data/queryCache/pages';
import { ListShell } from '../lists/ListShell';
import { type PortfolioListProps } from '../lists/PortfolioListProps';
import { useEmptyStateProps } from '../lists/useEmptyStateProps';
import { usePortfolioListRefresh } from '../lists/usePortfolioListRefresh';
import { ReasonForClosing } from './activityLabels';

type LegacyTransaction = {
  id: string;
  time: number | null;
  refID: string | null;
  instrumentName: string | null;
  instrumentSymbol: string | null;
  /** Quantity in lots. */
  units: number | null;
  /** Amount added to the account. Negative if money was deducted. */
  amount: number | null;
  labelType: ActivityLabelType | null;
  reason: TransactionReason | null;
  price: number | null;
  takeProfit: number | null;
  stopLoss: number | null;
  commission: number | null;
};

export const activitiesQuery = graphql<
  { activities: LegacyTransaction[] | null },
  { offset: number; limit: number; lastTradeTimestamp: number; pageLimit: number }
>(`
  query Margin_Activity_ActivitiesQuery($offset: Int!, $limit: Int!, $lastTradeTimestamp: Float, $pageLimit: Int) {
    activities(offset: $offset, limit: $limit, lastTradeTimestamp: $lastTradeTimestamp, pageLimit: $pageLimit) {
      id
      time
      refID
      instrumentName
      instrumentSymbol
      units
      type
      amount
      labelType
      reason
      price
      takeProfit
      stopLoss
      commission
    }
  }
`);

/** Lists all of the account's transactions, with data from the GraphQL service. */
export function LegacyActivity({ onEmptyStatePress }: PortfolioListProps) {
  const source = useGraphQLList(activitiesQuery, {
    variables: { offset: 0, limit: PAGINATION_LIMIT, lastTradeTimestamp: 0, pageLimit: PAGINATION_LIMIT },
    nextPage: (rows) => ({ offset: rows.length, lastTradeTimestamp: rows.at(-1)?.time ?? 0 }),
  });
  usePortfolioListRefresh(source, MarginPortfolioTabs.Activity);
  useTradesStatus(({ closed }) => {
    if (closed.length > 0) void source.reload();
  });
  return (
    <ListShell
      source={source}
      renderRow={(row) => <LegacyTransactionItem row={row} />}
      divided
      empty={useEmptyStateProps({ primary: 'no_activities', secondary: 'no_activities_bottom' }, onEmptyStatePress)}
    />
  );
}

function LegacyTransactionItem({ row }: { row: LegacyTransaction }) {
  const { lang } = useLocale();
  const { labelType, units, reason } = row;
  const title = labelType && DealTitleMapLegacy[labelType];
  return (
    <Box margin={[2]}>
      <LegacyActivitySummary
        id={row.id}
        refID={row.refID ?? undefined}
        instrumentName={row.instrumentName ?? (title ? lang(title) : '')}
        instrumentSymbol={row.instrumentSymbol ?? ''}
        labelType={(labelType && ActivityTypeToTradeTypeMap[labelType]) ?? TradeLabelType.None}
        reason={reason ? ReasonForClosing[reason] : undefined}
        closePrice={row.price ?? 0}
        profitLoss={row.amount ?? 0}
        quantity={units ? { type: QuantityUnit.Lots, value: units } : undefined}
        execDate={row.time || undefined}
        takeProfit={row.takeProfit || undefined}
        stopLoss={row.stopLoss || undefined}
        commission={row.commission || undefined}
      />
    </Box>
  );
}
