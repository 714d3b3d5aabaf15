import { type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { type PriceMovement, type PriceSize, type TextProps } from '~/design-system';
import { type MaybeLive } from './LiveValue';

export interface LiveTextProps extends Omit<TextProps, 'children' | 'ref'> {
  text: MaybeLive<string>;
  /** By default that of the text's variant. */
  color?: MaybeLive<string>;
}

export interface LiveValueWithUnitProps {
  text: MaybeLive<string>;
  unit: string;
  /** Of the figure alone. */
  color: MaybeLive<string>;
  /** On phones: how much larger than usual it may get where the customer wants large letters. */
  maxFontScale?: number;
}

export interface LivePriceProps {
  /** As a back end writes it: "1.08345". */
  price: MaybeLive<string>;
  /** The power of ten of one pip. */
  pipLocation?: number;
  selected?: boolean;
  disabled?: boolean;
  size: PriceSize;
  /** On phones: how much larger than usual it may get where the customer wants large letters. */
  maxFontScale?: number;
  /** By default it stands in the middle. */
  align?: 'left' | 'right';
}

export interface LivePriceArrowProps {
  movement: MaybeLive<PriceMovement | undefined>;
}

export interface LiveViewProps {
  /** It keeps its place while it can't be seen. */
  hidden?: MaybeLive<boolean>;
  /** How far it is moved to the right, as a part of its parent's width. */
  shift?: MaybeLive<number>;
  /** Its background. */
  fill?: MaybeLive<string>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
