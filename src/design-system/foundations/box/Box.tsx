import { type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { GridVariant } from '../theme/grid';

/** Margins in spacing units, as one to four values in CSS shorthand order. */
export type Spacing = readonly number[];

export interface BoxProps extends Omit<ViewProps, 'style'> {
  margin?: Spacing;
  /** Spacing unit for the margin. */
  variant?: GridVariant;
  flex?: ViewStyle;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/** Container with margins in grid units. `style` overrides `flex`. */
export function Box({ margin, variant = GridVariant.Primary, flex, style, ...rest }: BoxProps) {
  return <View {...rest} style={[margin && getMarginStyle(margin, variant), flex, style]} />;
}

const marginStyles = new Map<string, ViewStyle>();

/** Cached, because screens use a few dozen different margins thousands of times. */
function getMarginStyle(spacing: Spacing, unit: number): ViewStyle {
  const key = `${unit} ${spacing.join(' ')}`;
  const cached = marginStyles.get(key);
  if (cached) return cached;

  const [top = 0, right = top, bottom = top, left = right] = spacing;
  const { margin } = StyleSheet.create({
    margin: {
      marginTop: top * unit,
      marginRight: right * unit,
      marginBottom: bottom * unit,
      marginLeft: left * unit,
    },
  });
  marginStyles.set(key, margin);
  return margin;
}
