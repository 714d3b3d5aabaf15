/*
 * Frames one list entry and leaves its content to the caller's `renderRow`. The selection lives in
 * the parent list: the entry passes its ID to `onSelect`, and the parent answers with a new
 * `selected` value. Position and `isLast` decide which borders or margins the frame gets.
 */
import { memo, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContentColumn, Divider, GridBasis, useTheme } from '~/design-system';
import { getRowDataProps } from './getRowDataProps';

export type RowState = {
  index: number;
  /** Whether the row is selected and shows its actions. Only one row can be selected at a time. */
  selected: boolean;
  /** Toggles the row's selection. */
  select: () => void;
};

export type RenderRow<Row> = (row: Row, state: RowState) => ReactElement;

type Props<Row> = Omit<RowState, 'select'> & {
  row: Row;
  isLast: boolean;
  onSelect: (id: string) => void;
  renderRow: RenderRow<Row>;
  /**
   * Used as a minimum, so a row can still grow when its actions unfold.
   */
  height?: number;
  divided: boolean;
};

function UnmemoizedListRow<Row extends { id: string }>(props: Props<Row>) {
  const { row, index, isLast, selected, onSelect, renderRow, height, divided } = props;
  const { backgroundPrimary, borderSecondary } = useTheme().colors;
  // With three divided rows, the first draws the top edge, the second only the sides, and the
  // third the bottom edge; a single row gets both edges. Undivided rows are separated by a margin,
  // which the last one omits.
  const variantStyle = divided
    ? [
        styles.sharedCard,
        { backgroundColor: backgroundPrimary, borderColor: borderSecondary },
        index === 0 && styles.first,
        isLast && styles.last,
      ]
    : !isLast && styles.bottomMargin;
  return (
    <ContentColumn>
      <View style={[styles.container, variantStyle]}>
        {divided && index > 0 && <Divider />}
        <View {...getRowDataProps(row.id)} style={{ minHeight: height }}>
          {renderRow(row, { index, selected, select: () => onSelect(row.id) })}
        </View>
      </View>
    </ContentColumn>
  );
}

/** Memoised, because the list re-renders all of its rows when the selection changes. */
export const ListRow = memo(UnmemoizedListRow) as typeof UnmemoizedListRow;

const styles = StyleSheet.create({
  container: { marginHorizontal: GridBasis },
  bottomMargin: { marginBottom: GridBasis },
  sharedCard: { borderLeftWidth: 1, borderRightWidth: 1 },
  first: { borderTopWidth: 1, borderTopLeftRadius: GridBasis, borderTopRightRadius: GridBasis },
  last: { borderBottomWidth: 1, borderBottomLeftRadius: GridBasis, borderBottomRightRadius: GridBasis },
});
