import { type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { GridVariant } from '../theme/grid';

/** One to four counts of spacing units in the order of a style shorthand: top, right, bottom, left. */
export type Spacing = readonly number[];

export interface BoxProps extends Omit<ViewProps, 'style'> {
  margin?: Spacing;
  /** The size of one spacing unit. */
  variant?: GridVariant;
  flex?: ViewStyle;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/** The layout primitive: a plain container with outer spacing in grid units. `style` wins over `flex`. */
export function Box({ margin, variant = GridVariant.Primary, flex, style, ...rest }: BoxProps) {
  return <View {...rest} style={[margin && getMarginStyle(margin, variant), flex, style]} />;
}

const marginStyles = new Map<string, ViewStyle>();

/** Screens use a few dozen margins thousands of times: each is one registered style. */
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
