import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps, ButtonSize, GridBasis, TextTransform, useTheme } from '~/design-system';
import { useIsLow } from '../../screen-kit/device/useIsLow';
import { useIsNarrow } from '../../screen-kit/device/useIsNarrow';

/** One of the buttons that end a screen. */
export function FootButton(props: ButtonProps) {
  const { letters } = useTheme().zone;
  return (
    <View style={useIsLow() && [styles.beside, { flexBasis: 16 * GridBasis * letters }]}>
      <Button
        size={ButtonSize.Large}
        titleVariant={TextTransform.Uppercase}
        padding={useIsNarrow() ? GridBasis : undefined}
        {...props}
      />
    </View>
  );
}

/** Where they stand: one below the other, in a low window side by side, as far as their letters allow it. */
export const FootButtons = ({ children }: { children: ReactNode }) => (
  <View style={[styles.foot, useIsLow() && styles.row]}>{children}</View>
);

const styles = StyleSheet.create({
  foot: { gap: GridBasis, padding: 2 * GridBasis },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  beside: { flexGrow: 1, flexShrink: 1 },
});
