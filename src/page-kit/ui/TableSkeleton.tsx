import { StyleSheet, View } from 'react-native';
import { useTheme } from '~/design-system/funding-ui-kit';
import { Bone } from './Bone';

/** Of a table that shows a whole page at once. */
export const ROW_HEIGHT = 44;
const HEADER_HEIGHT = 32;
/** In a narrow window the table scrolls sideways, and some browsers show the bar for that. */
const SCROLL_BAR_HEIGHT = 16;

export const getTableHeight = (rows: number) => HEADER_HEIGHT + ROW_HEIGHT * rows + SCROLL_BAR_HEIGHT;

/** Stands under the table's header until there are rows. */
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
