import { type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { type PriceMovement, type PriceSize, type TextProps } from '~/design-system';
import { type MaybeLive } from './LiveValue';

export interface LiveTextProps extends Omit<TextProps, 'children' | 'ref'> {
  text: MaybeLive<string>;
  /** Defaults to the colour of the text's variant. */
  color?: MaybeLive<string>;
}

export interface LiveValueWithUnitProps {
  text: MaybeLive<string>;
  unit: string;
  /** Colour of the value. The unit isn't affected. */
  color: MaybeLive<string>;
  /** Maximum font scale for users with large fonts. Only used on phones. */
  maxFontScale?: number;
}

export interface LivePriceProps {
  /** Unformatted price from a back end, such as "1.08345". */
  price: MaybeLive<string>;
  /** Exponent of ten for one pip, such as -4 for 0.0001. */
  pipLocation?: number;
  selected?: boolean;
  disabled?: boolean;
  size: PriceSize;
  /** Maximum font scale for users with large fonts. Only used on phones. */
  maxFontScale?: number;
  /** Centred by default. */
  align?: 'left' | 'right';
}

export interface LivePriceArrowProps {
  movement: MaybeLive<PriceMovement | undefined>;
}

export interface LiveViewProps {
  /** If true, the view is invisible, but keeps its space. */
  hidden?: MaybeLive<boolean>;
  /** Distance by which the view is moved to the right, as a fraction of its parent's width. */
  shift?: MaybeLive<number>;
  /** Background colour. */
  fill?: MaybeLive<string>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
