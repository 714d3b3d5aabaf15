import { StyleSheet, View } from 'react-native';
import { useTheme } from '~/design-system/funding-ui-kit';
import { Bone } from './Bone';

/** Row height of tables that show a whole page at once, in pixels. */
export const ROW_HEIGHT = 44;
const HEADER_HEIGHT = 32;
/** Space for the horizontal scroll bar that some browsers show in narrow windows. */
const SCROLL_BAR_HEIGHT = 16;

export const getTableHeight = (rows: number) => HEADER_HEIGHT + ROW_HEIGHT * rows + SCROLL_BAR_HEIGHT;

/** Placeholder rows for a table that is loading. */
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
