import { StyleSheet, View } from 'react-native';
import { useTheme } from '~/design-system/funding-ui-kit';
import { Bone } from './Bone';

/** Row height in pixels of a table that shows a whole page at once. */
export const ROW_HEIGHT = 44;
const HEADER_HEIGHT = 32;
/** In a narrow window, the table scrolls horizontally, and some browsers show a scroll bar. */
const SCROLL_BAR_HEIGHT = 16;

export const getTableHeight = (rows: number) => HEADER_HEIGHT + ROW_HEIGHT * rows + SCROLL_BAR_HEIGHT;

/** Placeholder rows below a table's header until the data is loaded. */
export function TableSkeleton({ rows }: { rows: number }) {
  const { colors } = useTheme();
  return Array.from({ length: rows }, (_, index) => {
    const isEven = index % 2 === 0;
    const backgroundColor = isEven ? colors.backgroundPrimary : colors.backgroundSecondary;
    return (
      <View
        key={`skeleton-row-${index}`}
        style={[styles.row, { backgroundColor, borderBottomColor: colors.backgroundTertiary }]}
      >
        {isEven && <Bone height={16} />}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  row: { width: '100%', height: ROW_HEIGHT, justifyContent: 'center', borderBottomWidth: 1 },
});
