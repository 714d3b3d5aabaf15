/*
 * Builds a field from two nested boxes and the slots beside its value. The outer box carries the
 * fill and the status border, and the inner one adds a second border and the horizontal padding.
 * Both take their corners from the same table and their heights from the same helper, so they have
 * to be given matching sizes and corners to line up.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '../../foundations/theme/useTheme';
import { getTextBoxHeightStyle } from '../getTextBoxHeightStyle';
import { InputRoundCorners, InputSize } from './enumerations';

interface InputFrameProps {
  children: ReactNode;
}

interface InputBoxProps extends InputFrameProps {
  /** If undefined, the box is sized to its content. */
  size: InputSize | undefined;
  /**
   * Pass the same value to both boxes, or the two borders will separate at the corners.
   */
  roundCorners: InputRoundCorners;
  border: string;
}

/** Contains the box and its supporting text. Multi-line supporting text pushes the content below it down. */
export const Wrapper = ({ children }: InputFrameProps) => <View>{children}</View>;

/** Box with the background and the status border. */
export function InputWrapper({ size, roundCorners, border, fill, children }: InputBoxProps & { fill: string }) {
  const { fontScale } = useTheme().zone;
  // This object comes last in the style array, so its values win over the shared box styles.
  const boxStyle = { ...getTextBoxHeightStyle(size, fontScale), backgroundColor: fill, borderColor: border };
  return <View style={[styles.box, cornerStyles[roundCorners], boxStyle]}>{children}</View>;
}

/** Inner border. Together with the border of `InputWrapper`, it forms the focus ring. */
export function FocusWrapper({
  size,
  roundCorners,
  border,
  isPadded,
  children,
}: InputBoxProps & { isPadded: boolean }) {
  // Medium, large and content-sized boxes all get 12.
  const padding = size === InputSize.Small ? 8 : 12;
  const { fontScale } = useTheme().zone;
  // The outer border takes one pixel at the top and one at the bottom, so a 40 px field has an
  // inner box of 38 before font scaling. `size &&` keeps an undefined size undefined and avoids
  // calculating NaN.
  const boxStyle = {
    ...getTextBoxHeightStyle(size && size - 2, fontScale),
    paddingHorizontal: isPadded ? padding : 0,
    borderColor: border,
  };
  return <View style={[styles.box, cornerStyles[roundCorners], boxStyle]}>{children}</View>;
}

/**
 * The padding is on the side facing the value, and `SlotRight` mirrors it.
 */
export const SlotLeft = ({ children }: InputFrameProps) => <View style={styles.slotLeft}>{children}</View>;

export const SlotRight = ({ children }: InputFrameProps) => <View style={styles.slotRight}>{children}</View>;

const BORDER_RADIUS = 4;

/**
 * Each entry rounds only the named side. `Left`, for example, leaves the right corners square,
 * where another field can adjoin.
 */
const cornerStyles: Record<InputRoundCorners, ViewStyle> = {
  [InputRoundCorners.All]: { borderRadius: BORDER_RADIUS },
  [InputRoundCorners.Top]: { borderTopLeftRadius: BORDER_RADIUS, borderTopRightRadius: BORDER_RADIUS },
  [InputRoundCorners.Bottom]: { borderBottomLeftRadius: BORDER_RADIUS, borderBottomRightRadius: BORDER_RADIUS },
  [InputRoundCorners.Left]: { borderTopLeftRadius: BORDER_RADIUS, borderBottomLeftRadius: BORDER_RADIUS },
  [InputRoundCorners.Right]: { borderTopRightRadius: BORDER_RADIUS, borderBottomRightRadius: BORDER_RADIUS },
  [InputRoundCorners.None]: {},
};

/**
 * The border is 1 px wide in every state and changes only its colour, so focusing a field doesn't
 * move its content. `overflow: 'hidden'` clips the content at the rounded corners.
 */
const styles = StyleSheet.create({
  box: { width: '100%', flexDirection: 'row', alignItems: 'center', overflow: 'hidden', borderWidth: 1 },
  slotLeft: { flexDirection: 'row', alignItems: 'center', paddingRight: 4 },
  slotRight: { flexDirection: 'row', alignItems: 'center', paddingLeft: 4 },
});
