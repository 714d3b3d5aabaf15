import { type ViewStyle } from 'react-native';

/**
 * Returns the height style for a text box. With an enlarged system font, the box can grow. Otherwise, its height is
 * fixed, so that a row can't stretch it.
 */
export const getTextBoxHeightStyle = (height: number | undefined, fontScale: number): ViewStyle =>
  fontScale > 1 ? { minHeight: height } : { height };
