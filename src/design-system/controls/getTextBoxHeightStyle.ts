import { type ViewStyle } from 'react-native';

/**
 * Returns the height of a box that contains text. The box can grow if the system font is enlarged. Otherwise its height
 * is fixed, because a row would stretch it.
 */
export const getTextBoxHeightStyle = (height: number | undefined, fontScale: number): ViewStyle =>
  fontScale > 1 ? { minHeight: height } : { height };
