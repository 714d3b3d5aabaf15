import { Platform, type ViewStyle } from 'react-native';

/** Keeps a cell in view while the table is scrolled sideways; phones scroll all of it. */
export const pinned = (edge: { left: number } | { right: number }): ViewStyle | undefined =>
  Platform.select({ web: { position: 'sticky', zIndex: 1, ...edge } as unknown as ViewStyle });
