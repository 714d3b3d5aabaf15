/*
 * Feeds the table component with generated payments and shows its main features in the gallery.
 * One wrapper defines the columns and a default set of rows, and the samples override its props to
 * add sorting, actions, expandable rows or other variants. The rows are computed without
 * randomness, so the gallery looks the same on each load. Boxes of fixed height surround the
 * tables.
 */
import { useState } from 'react';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { type TableColumn } from '../../display/table/columns';
import { ColumnType, SortDirection, TableVariant } from '../../display/table/enumerations';
import { Table, type TableProps } from '../../display/table/Table';
import { tableSizes } from '../../display/table/tableSizes';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { useLocale } from '../../foundations/locale/useLocale';
import { Text } from '../../foundations/text/Text';
import { type ComponentSamples } from '../ComponentSamples';

interface Payment {
  key: string;
  date: string;
  /**
   * Derived from the list of payment types, so a type added there is accepted here too. The same
   * words serve as message keys when the cell is drawn.
   */
  kind: (typeof paymentTypes)[number];
  amount: number;
  currency: string;
}

const paymentTypes = ['deposit', 'withdrawal', 'dividend', 'fee'] as const;
const day = 86_400_000;

/**
 * Row 0 gets key P-10000, a deposit of 0.5 in EUR; row 1 gets P-10001, a withdrawal of 7919 % 5000
 * + 0.5 = 2919.5 in USD. The multiplier scatters the amounts, so sorting by amount visibly
 * reorders the rows. Working in UTC keeps the day independent of the local time zone.
 */
const createPayments = (count: number): Payment[] =>
  Array.from({ length: count }, (_, index) => ({
    key: `P-${10_000 + index}`,
    date: new Date(Date.UTC(2026, 0, 5) + index * day).toISOString().slice(0, 10),
    kind: paymentTypes[index % paymentTypes.length]!,
    amount: ((index * 7919) % 5000) + 0.5,
    currency: index % 3 ? 'USD' : 'EUR',
  }));

/**
 * The spread at the end lets a sample replace the rows or even the columns. An empty array counts
 * as a replacement too, which is how the sample without rows works.
 */
function PaymentsTable(props: Partial<TableProps<Payment>>) {
  const { lang, num } = useLocale();
  // Built during rendering because the titles need the current translations. The currency column
  // starts hidden, which gives the column selector something to reveal.
  const columns: TableColumn<Payment>[] = [
    { name: 'key', title: lang('ticket'), width: 100, type: ColumnType.Text, sticky: true, alwaysVisible: true },
    { name: 'date', title: lang('created'), width: 120, type: ColumnType.Text },
    { name: 'kind', title: lang('execution'), width: 120, type: ColumnType.Text, cellValue: ({ kind }) => lang(kind) },
    {
      name: 'amount',
      title: lang('amount'),
      width: 100,
      type: ColumnType.Number,
      // A custom cell has to pick its own text size, so it looks up the one for the table's
      // variant. Without a variant it assumes Primary.
      renderCell: ({ amount }) => (
        <Text size={tableSizes[props.variant ?? TableVariant.Primary].cellTextSize}>{num(amount, 2)}</Text>
      ),
    },
    { name: 'currency', title: lang('currency'), width: 100, type: ColumnType.Text, initialHidden: true },
  ];
  return <Table columns={columns} data={fewPayments} {...props} />;
}

/**
 * Created once when the module loads, so renders reuse the same arrays. These lines must stay
 * below createPayments and the constants it reads, which have no value before their declarations
 * have run.
 */
const fewPayments = createPayments(12);
const manyPayments = createPayments(1000);
const area = { width: '100%', height: 300 } as const;

function TableWithPressableRows() {
  const { lang } = useLocale();
  // Undefined until the first press, when the text below the table shows a dash instead of a key.
  const [pressed, setPressed] = useState<Payment>();
  return (
    <Box style={{ ...area, height: 190 }}>
      <PaymentsTable aria-label="Pressable payments" data={fewPayments.slice(0, 3)} onRowPress={setPressed} />
      <Text>
        {lang('ticket')}: {pressed?.key ?? '-'}
      </Text>
    </Box>
  );
}

export const tableSamples: ComponentSamples = {
  name: 'Table',
  samples: {
    '1000 rows': () => (
      <Box style={{ ...area, height: 480 }}>
        <PaymentsTable aria-label="Payments" hasAlternateColorRows rowHeight={44} data={manyPayments} testID="many" />
      </Box>
    ),
    'Sorted, with actions and a column selector': ({ lang }) => (
      <Box style={area}>
        <PaymentsTable
          aria-label="Sorted payments"
          initialSort={{ name: 'amount', direction: SortDirection.Descending }}
          actionColumn={{
            width: 60,
            columnSelector: { showAllText: lang('icon_show') },
            // The button has no onPress, so it shows the look of an action without performing one.
            renderCell: () => <Button type={ButtonType.Transparent} size={ButtonSize.Small} icon={IconName.Download} />,
          }}
        />
      </Box>
    ),
    'Expandable rows': ({ lang }) => (
      <Box style={area}>
        <PaymentsTable
          aria-label="Payments with details"
          hasExpandableRows
          renderExpandedRow={({ currency }) => (
            <Box margin={[0, 2]}>
              <Text>
                {lang('currency')}: {currency}
              </Text>
            </Box>
          )}
        />
      </Box>
    ),
    'Pressable rows': TableWithPressableRows,
    Compact: () => (
      <Box style={{ ...area, height: 160 }}>
        <PaymentsTable aria-label="Compact" variant={TableVariant.Secondary} data={fewPayments.slice(0, 3)} />
      </Box>
    ),
    'No rows': () => (
      <Box style={{ ...area, height: 60 }}>
        <PaymentsTable aria-label="No payments" data={[]} />
      </Box>
    ),
    Large: () => (
      <Box style={{ ...area, height: 200 }}>
        <PaymentsTable aria-label="Large" variant={TableVariant.Tertiary} data={fewPayments.slice(0, 3)} />
      </Box>
    ),
  },
};
