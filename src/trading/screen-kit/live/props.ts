import { type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { type PriceMovement, type PriceSize, type TextProps } from '~/design-system';
import { type Live } from './Figure';

export interface LiveTextProps extends Omit<TextProps, 'children' | 'ref'> {
  text: Live<string>;
  /** By default that of the text's variant. */
  color?: Live<string>;
}

export interface LiveLineProps {
  text: Live<string>;
  unit: string;
  /** Of the figure alone. */
  color: Live<string>;
  /** On phones: how much larger than usual it may get where the customer wants large letters. */
  mostLetters?: number;
}

export interface LivePriceProps {
  /** As a back end writes it: "1.08345". */
  price: Live<string>;
  /** The power of ten of one pip. */
  pipLocation?: number;
  selected?: boolean;
  disabled?: boolean;
  size: PriceSize;
  /** On phones: how much larger than usual it may get where the customer wants large letters. */
  mostLetters?: number;
  /** By default it stands in the middle. */
  align?: 'left' | 'right';
}

export interface LiveArrowProps {
  movement: Live<PriceMovement | undefined>;
}

export interface LiveViewProps {
  /** It keeps its place while it can't be seen. */
  hidden?: Live<boolean>;
  /** How far it is moved to the right, as a part of its parent's width. */
  shift?: Live<number>;
  /** Its background. */
  fill?: Live<string>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
