import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GridBasis,
  Pagination,
  PaginationVariant,
  Table,
  type TableColumn,
  TableVariant,
} from '~/design-system/funding-ui-kit';
import { PageSizeSelect } from './PageSizeSelect';

const ROW_HEIGHT = 44;
const HEADER_HEIGHT = 32;

type Props<Row extends object> = {
  'aria-label': string;
  columns: readonly TableColumn<Row>[];
  data: readonly Row[];
  initialPageSize?: number;
  /** Called with the number of visible rows when the user changes the page or the page size. */
  onRowsNumberChange?: (count: number) => void;
};

/** Paginated table. Returns to the first page when `data` changes. */
export function PagedTable<Row extends object>({
  columns,
  data,
  initialPageSize = 20,
  onRowsNumberChange,
  ...name
}: Props<Row>) {
  const [size, setSize] = useState(initialPageSize);
  const [shown, setShown] = useState({ data, page: 1 });
  const page = shown.data === data ? shown.page : 1;
  const getPageRows = (pageNumber: number, count: number) => data.slice((pageNumber - 1) * count, pageNumber * count);
  const rows = getPageRows(page, size);

  const showPage = (pageNumber: number, count = size) => {
    setSize(count);
    setShown({ data, page: pageNumber });
    onRowsNumberChange?.(getPageRows(pageNumber, count).length);
  };
  return (
    <View>
      <View style={{ height: HEADER_HEIGHT + ROW_HEIGHT * rows.length }}>
        <Table
          {...name}
          columns={columns}
          data={rows}
          rowHeight={ROW_HEIGHT}
          hasAlternateColorRows
          variant={TableVariant.Primary}
          initialNumberOfRows={rows.length}
          listKey={`page ${page}`}
        />
      </View>
      <View style={styles.bar}>
        <View style={styles.side} />
        <Pagination
          variant={PaginationVariant.Standard}
          currentPage={page}
          pageCount={Math.ceil(data.length / size)}
          itemCount={data.length}
          onChangePage={(pageNumber) => showPage(pageNumber)}
        />
        <View style={styles.side}>
          <PageSizeSelect size={size} onChange={(count) => showPage(1, count)} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: GridBasis,
  },
  side: { width: 100 },
});
