import { StyleSheet } from 'react-native';

const headerLeftStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'flex-start',
  flexGrow: 1,
  flexShrink: 1,
} as const;

export const tradeSummaryStyles = StyleSheet.create({
  headerRow: { flexDirection: 'row', justifyContent: 'space-between' },
  headerLeftDefault: headerLeftStyle,
  headerLeftCompact: headerLeftStyle,
  instrumentIconWrapper: { marginRight: 12 },
  headerTextColumn: {
    flexShrink: 1,
    gap: 2,
    flexDirection: 'column',
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
  marketStatusIconWrapper: { alignItems: 'center' },
  selectionCheckboxWrapper: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  slTpRow: { flexDirection: 'row', justifyContent: 'space-between' },
});
