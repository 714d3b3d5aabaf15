/*
 * Defines the tables that the back office embeds. Each one describes its columns with the small
 * factories below and wraps itself in `FeAdminProviders`, so a host can render it on its own. The
 * host supplies the rows and renders the cells for states, links and buttons through callbacks
 * that receive the row. Long lists go through `PagedTable`, which reports row counts to the host,
 * whereas the results of an upload and the list of files are displayed in full by
 * `FullHeightTable`.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { ColumnType, Table, type TableColumn, TableVariant } from '~/design-system/funding';
import { PagedTable } from '../../ui-kit/paged-table/PagedTable';
import { FeAdminProviders } from './FeAdminProviders';

type RenderCell<Row> = (row: Row) => ReactNode;

export type FailedTransactionRow = {
  id: string | number;
  state: string;
  username: string;
  account_id: string;
  amount: string | number;
  external_ref: string;
  original_record?: unknown;
};
/**
 * The account is in `account` here but in `account_id` in failed transactions. Column names have
 * to match these keys.
 */
export type FileUploadResultRow = Pick<
  FailedTransactionRow,
  'id' | 'state' | 'username' | 'amount' | 'external_ref'
> & {
  account: string;
};
export type FileRow = { name: string; previewUrl?: string };

// `width` is the minimum width that prevents words from being broken. Columns are wider if the table has space for
// them.
const createTextColumn = (name: string, title: string, width: number) => ({
  name,
  title,
  width,
  type: ColumnType.Text,
});
const createNumberColumn = (name: string, title: string, width: number) => ({
  name,
  title,
  width,
  type: ColumnType.Number,
});
/** Creates a column whose cells the host renders. Rows are sorted by the field `name`. */
const createCustomColumn = <Row extends object>(
  name: string,
  title: string,
  width: number,
  renderCell: RenderCell<Row>,
): TableColumn<Row> => ({
  ...createTextColumn(name, title, width),
  // Passes on the row alone, so host callbacks never receive other arguments that the table might
  // add.
  renderCell: (row) => renderCell(row),
});
/** Creates an unsortable column for buttons. */
const createActionColumn = <Row extends object>(
  ...column: Parameters<typeof createCustomColumn<Row>>
): TableColumn<Row> => ({
  ...createCustomColumn(...column),
  preventSort: true,
});

/**
 * Apart from the data and `onRowsNumberChange`, all props render cells. They are called while the
 * table renders, so they should return a button rather than perform the action.
 */
type FailedTransactionsTableProps = {
  data: readonly FailedTransactionRow[];
  renderState: RenderCell<FailedTransactionRow>;
  showOriginalRecord: RenderCell<FailedTransactionRow>;
  retry: RenderCell<FailedTransactionRow>;
  resolve: RenderCell<FailedTransactionRow>;
  override: RenderCell<FailedTransactionRow>;
  /**
   * Receives the number of rows on the page after the user changes the page or its size. For 45
   * rows at 20 per page, the third page reports 5.
   */
  onRowsNumberChange: (count: number) => void;
};

/** Paginated table of payments that couldn't be booked. */
export const FailedTransactionsTable = ({ data, onRowsNumberChange, ...cells }: FailedTransactionsTableProps) => (
  <FeAdminProviders>
    <PagedTable
      aria-label="Failed transactions"
      data={data}
      onRowsNumberChange={onRowsNumberChange}
      columns={[
        createCustomColumn('state', 'State', 130, cells.renderState),
        createNumberColumn('username', 'Username', 90),
        createTextColumn('account_id', 'Account', 100),
        createNumberColumn('amount', 'Amount', 80),
        createTextColumn('external_ref', 'External Reference', 100),
        createActionColumn('original_record', 'Show Original Entry', 100, cells.showOriginalRecord),
        createActionColumn('retry', 'Retry', 60, cells.retry),
        createActionColumn('resolve', 'Resolve', 70, cells.resolve),
        createActionColumn('override', 'Override Name Check', 110, cells.override),
      ]}
    />
  </FeAdminProviders>
);

export type BalanceAdjustmentRow = {
  /** Value by which the first column is sorted. Some hosts provide `state` instead. */
  id?: string | number;
  /**
   * Used for sorting only if `id` is null or undefined. An `id` of 0 still counts as a value.
   */
  state?: string | number;
  username: string;
  account: string;
  method: string;
  amount: string | number;
  currency: string;
  admin_msg: string;
  approver?: string;
};

/**
 * Generic, so that hosts can pass rows with additional fields and read them in `renderState`
 * without a cast.
 */
type AdjustmentTableProps<Row extends BalanceAdjustmentRow> = {
  data: readonly Row[];
  renderState: RenderCell<Row>;
  onRowsNumberChange: (count: number) => void;
  /**
   * Appends the approver as the last column. It is left out by default.
   */
  showApprover?: boolean;
};

/** Paginated table of manual balance adjustments. */
export const AdjustmentTable = <Row extends BalanceAdjustmentRow>({
  data,
  renderState,
  onRowsNumberChange,
  showApprover = false,
}: AdjustmentTableProps<Row>) => (
  <FeAdminProviders>
    <PagedTable
      aria-label="Balance adjustments"
      data={data}
      initialPageSize={10}
      onRowsNumberChange={onRowsNumberChange}
      columns={[
        { ...createCustomColumn('state', 'Transfer ID', 130, renderState), cellValue: ({ id, state }) => id ?? state },
        createTextColumn('username', 'Username', 90),
        createTextColumn('account', 'Account Number', 140),
        createTextColumn('method', 'Method', 80),
        createTextColumn('amount', 'Amount', 80),
        createTextColumn('currency', 'Currency', 80),
        createTextColumn('admin_msg', 'Admin Message', 130),
        ...(showApprover ? [createTextColumn('approver', 'Approver', 80)] : []),
      ]}
    />
  </FeAdminProviders>
);

type FileUploadResultTableProps = {
  data: readonly FileUploadResultRow[];
  renderState: RenderCell<FileUploadResultRow>;
  showLink: RenderCell<FileUploadResultRow>;
};

/** Table of results for the payments in an uploaded file. */
export const FileUploadResultTable = ({ data, renderState, showLink }: FileUploadResultTableProps) => (
  <FullHeightTable
    aria-label="Upload results"
    data={data}
    columns={[
      createCustomColumn('state', 'State', 130, renderState),
      createNumberColumn('username', 'Username', 90),
      createTextColumn('account', 'Account', 100),
      createNumberColumn('amount', 'Amount', 80),
      createTextColumn('external_ref', 'External Reference', 100),
      createActionColumn('link', 'Link', 60, showLink),
    ]}
  />
);

/**
 * Despite their names, `onPreview` and `onRemove` aren't event handlers: they return the content
 * of the cells. `previewUrl` isn't read here, but reaches them as part of the row.
 */
type FileTableProps = { data: readonly FileRow[]; onPreview: RenderCell<FileRow>; onRemove: RenderCell<FileRow> };

export const FileTable = ({ data, onPreview, onRemove }: FileTableProps) => (
  <FullHeightTable
    aria-label="Files"
    data={data}
    columns={[
      createTextColumn('name', 'File Name', 130),
      createActionColumn('remove', 'Remove', 70, onRemove),
      createActionColumn('preview', 'Preview', 70, onPreview),
    ]}
  />
);

/**
 * `Row` ties the columns to the data, so a cell renderer for a different type of row doesn't
 * compile.
 */
type FullHeightTableProps<Row extends object> = {
  'aria-label': string;
  data: readonly Row[];
  columns: readonly TableColumn<Row>[];
};

/**
 * Reserves space for all rows, so that the table needs no paging: three rows give 32 + 3 * 44 =
 * 164, and an empty table still has a height of 32. The factor 44 must stay equal to `rowHeight`,
 * or rows would be cut off or leave a gap.
 */
const FullHeightTable = <Row extends object>(table: FullHeightTableProps<Row>) => (
  <FeAdminProviders>
    <View style={{ height: 32 + 44 * table.data.length }}>
      <Table {...table} rowHeight={44} hasAlternateColorRows variant={TableVariant.Primary} />
    </View>
  </FeAdminProviders>
);
