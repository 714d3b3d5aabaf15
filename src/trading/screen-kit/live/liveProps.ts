import { type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { type PriceMovement, type PriceSize, type TextProps } from '~/design-system';
import { type MaybeLive } from './LiveValue';

export interface LiveTextProps extends Omit<TextProps, 'children' | 'ref'> {
  text: MaybeLive<string>;
  /** Defaults to the variant's colour. */
  color?: MaybeLive<string>;
}

export interface LiveValueWithUnitProps {
  text: MaybeLive<string>;
  unit: string;
  /** Colour of the value, but not of the unit. */
  color: MaybeLive<string>;
  /** Maximum font scale. Ignored in browsers. */
  maxFontScale?: number;
}

export interface LivePriceProps {
  /** Price as a decimal string, such as "1.08345". */
  price: MaybeLive<string>;
  /** Exponent of ten for one pip, such as -4 for 0.0001. */
  pipLocation?: number;
  selected?: boolean;
  disabled?: boolean;
  size: PriceSize;
  /** Maximum font scale. Ignored in browsers. */
  maxFontScale?: number;
  /** Defaults to centred. */
  align?: 'left' | 'right';
}

export interface LivePriceArrowProps {
  movement: MaybeLive<PriceMovement | undefined>;
}

export interface LiveViewProps {
  /** Whether the view is invisible. It still takes up space. */
  hidden?: MaybeLive<boolean>;
  /** Offset to the right, as a fraction of the parent's width. */
  shift?: MaybeLive<number>;
  backgroundColor?: MaybeLive<string>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
