/*
 * Draws one section per account, with a card for each of its statements. A statement's task status
 * is mapped to a card state, which decides both how the card looks and what pressing it does. The
 * work itself is left to the `download` and `retry` callbacks. An empty list, such as after a
 * search without matches, renders nothing.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Divider, GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system/hub';
import { CARD_ITEM_STATE, CardStateItem } from '~/funding-frontend';
import { getPeriodName, getTrackerStatementId, type StatementSummaryRow } from '../requests/statement';
import { type AccountPdfRowGroup, mapTaskStatusToCardItemState } from './statementBatch';

type Props = {
  accountPdfRowList: readonly AccountPdfRowGroup[];
  download: (row: StatementSummaryRow) => void;
  /**
   * Also takes the account, because a new request is built from the account group together with
   * the row.
   */
  retry: (account: AccountPdfRowGroup, row: StatementSummaryRow) => void;
};

/** Cards for the statements, grouped by account. */
export function BatchStatementsList({ accountPdfRowList, download, retry }: Props) {
  const { lang } = useLocale();
  // Picks the handler by the same mapped state that the card displays, so the two can't disagree.
  // A finished statement is downloaded, a failed one is requested again, and one in progress has
  // no handler.
  const getPressHandler = (account: AccountPdfRowGroup, row: StatementSummaryRow) =>
    ({
      [CARD_ITEM_STATE.SUCCESS]: () => download(row),
      [CARD_ITEM_STATE.FAILURE]: () => retry(account, row),
      [CARD_ITEM_STATE.INPROGRESS]: undefined,
    })[mapTaskStatusToCardItemState(row.task_status)];
  return accountPdfRowList.map((account) => (
    <View key={account.accountId} style={styles.account}>
      <Text size={TextSize.size14} weight={TextWeight.Light} variant={TextVariant.Secondary}>
        {[account.accountId, account.accountType, account.currency].join(':')}
      </Text>
      <View style={styles.cards}>
        {account.rows.map((row) => (
          <CardStateItem
            key={getTrackerStatementId(row)}
            // For example "2024_Mar", or "2024" for an annual statement.
            title={[row.calendar_year, getPeriodName(row, lang).slice(0, 3)].filter(Boolean).join('_')}
            cardState={mapTaskStatusToCardItemState(row.task_status)}
            onPress={getPressHandler(account, row)}
          />
        ))}
      </View>
      <Divider />
    </View>
  ));
}

const styles = StyleSheet.create({
  account: { gap: GridBasis },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
