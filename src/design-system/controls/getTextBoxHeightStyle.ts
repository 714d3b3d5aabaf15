import { type ViewStyle } from 'react-native';

/**
 * The height of a box around words. Large letters may need more; with usual ones it is fixed, since a row would stretch
 * the box.
 */
export const getTextBoxHeightStyle = (height: number | undefined, fontScale: number): ViewStyle =>
  fontScale > 1 ? { minHeight: height } : { height };
