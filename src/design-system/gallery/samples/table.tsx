import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { type TableColumn } from '../../display/table/columns';
import { ColumnType, SortDirection, TableVariant } from '../../display/table/enumerations';
import { Table } from '../../display/table/Table';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { Text } from '../../foundations/text/Text';
import { type Samples } from '../Samples';

interface Payment {
  key: string;
  date: string;
  kind: string;
  amount: number;
  currency: string;
}

const kinds = ['Deposit', 'Withdrawal', 'Transfer', 'Fee'];
const day = 86_400_000;

const payments = (count: number): Payment[] =>
  Array.from({ length: count }, (_, index) => ({
    key: `P-${10_000 + index}`,
    date: new Date(Date.UTC(2026, 0, 5) + index * day).toISOString().slice(0, 10),
    kind: kinds[index % kinds.length] ?? '',
    amount: ((index * 7919) % 5000) + 0.5,
    currency: index % 3 ? 'USD' : 'EUR',
  }));

const columns: TableColumn<Payment>[] = [
  { name: 'key', title: 'Number', width: 100, type: ColumnType.Text, sticky: true, alwaysVisible: true },
  { name: 'date', title: 'Date', width: 120, type: ColumnType.Text },
  { name: 'kind', title: 'Kind', width: 120, type: ColumnType.Text },
  { name: 'amount', title: 'Amount', width: 100, type: ColumnType.Number },
  { name: 'currency', title: 'Currency', width: 100, type: ColumnType.Text, initialHidden: true },
];

const some = payments(12);
const many = payments(1000);
const area = { width: '100%', height: 300 } as const;

export const tableSamples: Samples = {
  name: 'Table',
  samples: {
    'A thousand rows': () => (
      <Box style={{ ...area, height: 480 }}>
        <Table aria-label="Payments" hasAlternateColorRows rowHeight={44} columns={columns} data={many} testID="many" />
      </Box>
    ),
    'Sorted, with actions and a choice of columns': () => (
      <Box style={area}>
        <Table
          aria-label="Sorted payments"
          columns={columns}
          data={some}
          initialSort={{ name: 'amount', direction: SortDirection.Descending }}
          actionColumn={{
            width: 60,
            columnSelector: { showAllText: 'Show all' },
            renderCell: () => <Button type={ButtonType.Transparent} size={ButtonSize.Small} icon={IconName.Download} />,
          }}
        />
      </Box>
    ),
    'Rows that open': () => (
      <Box style={area}>
        <Table
          aria-label="Payments with details"
          columns={columns}
          data={some}
          hasExpandableRows
          renderExpandedRow={({ key, currency }) => (
            <Box margin={[0, 2]}>
              <Text>
                {key} was paid in {currency}.
              </Text>
            </Box>
          )}
        />
      </Box>
    ),
    Compact: () => (
      <Box style={{ ...area, height: 160 }}>
        <Table aria-label="Compact" variant={TableVariant.Secondary} columns={columns} data={some.slice(0, 3)} />
      </Box>
    ),
    Large: () => (
      <Box style={{ ...area, height: 200 }}>
        <Table aria-label="Large" variant={TableVariant.Tertiary} columns={columns} data={some.slice(0, 3)} />
      </Box>
    ),
  },
};
