import { Platform, StyleSheet, type ViewStyle } from 'react-native';

/** Keeps a cell in view while the table is scrolled sideways; phones scroll all of it. */
export const pinned = (edge: { left: number } | { right: number }): ViewStyle | undefined =>
  Platform.select({ web: { position: 'sticky', zIndex: 1, ...edge } as unknown as ViewStyle });

/** What header and rows have in common. */
export const frames = StyleSheet.create({
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    flexGrow: 1,
    flexShrink: 0,
    height: '100%',
    padding: 10,
  },
});

/** For titles and cells: their lines stand so close that two fit into a row. */
export const twoLines = { numberOfLines: 2, ellipsizeMode: 'tail', lineHeight: 1.18 } as const;
