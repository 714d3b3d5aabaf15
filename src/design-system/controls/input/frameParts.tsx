import { type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '../../foundations/theme/useTheme';
import { boxHeight } from '../boxHeight';
import { InputRoundCorners, InputSize } from './enumerations';

interface PartProps {
  children: ReactNode;
}

interface BoxProps extends PartProps {
  /** Without a size a box is as high as its content. */
  size: InputSize | undefined;
  roundCorners: InputRoundCorners;
  border: string;
}

/** The box and the supporting text under it. A text of several lines pushes what follows down. */
export const Wrapper = ({ children }: PartProps) => <View>{children}</View>;

/** The box with the fill and the status border. */
export function InputWrapper({ size, roundCorners, border, fill, children }: BoxProps & { fill: string }) {
  const { letters } = useTheme().zone;
  const look = { ...boxHeight(size, letters), backgroundColor: fill, borderColor: border };
  return <View style={[styles.box, corners[roundCorners], look]}>{children}</View>;
}

/** A second border just inside the first: together they make the ring of a focused field. */
export function FocusWrapper({ size, roundCorners, border, isPadded, children }: BoxProps & { isPadded: boolean }) {
  const padding = size === InputSize.Small ? 8 : 12;
  const { letters } = useTheme().zone;
  const look = {
    ...boxHeight(size && size - 2, letters),
    paddingHorizontal: isPadded ? padding : 0,
    borderColor: border,
  };
  return <View style={[styles.box, corners[roundCorners], look]}>{children}</View>;
}

export const SlotLeft = ({ children }: PartProps) => <View style={styles.slotLeft}>{children}</View>;

export const SlotRight = ({ children }: PartProps) => <View style={styles.slotRight}>{children}</View>;

const RADIUS = 4;

const corners: Record<InputRoundCorners, ViewStyle> = {
  [InputRoundCorners.All]: { borderRadius: RADIUS },
  [InputRoundCorners.Top]: { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  [InputRoundCorners.Bottom]: { borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
  [InputRoundCorners.Left]: { borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
  [InputRoundCorners.Right]: { borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
  [InputRoundCorners.None]: {},
};

const styles = StyleSheet.create({
  box: { width: '100%', flexDirection: 'row', alignItems: 'center', overflow: 'hidden', borderWidth: 1 },
  slotLeft: { flexDirection: 'row', alignItems: 'center', paddingRight: 4 },
  slotRight: { flexDirection: 'row', alignItems: 'center', paddingLeft: 4 },
});
