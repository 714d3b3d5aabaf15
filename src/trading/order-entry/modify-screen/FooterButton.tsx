/*
 * Provides large footer buttons and their container, which stacks them or, on short screens, puts
 * them in a wrapping row.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps, ButtonSize, GridBasis, TextTransform, useTheme } from '~/design-system';
import { useIsShortScreen } from '../../screen-kit/device/useIsShortScreen';
import { useIsNarrowScreen } from '../../screen-kit/device/useIsNarrowScreen';

export function FooterButton(props: ButtonProps) {
  const { fontScale } = useTheme().zone;
  // The minimum share of the row grows with the font: at a `fontScale` of 1.5 the basis is 24 grid
  // units instead of 16, so buttons wrap sooner. Props are spread last and can override the
  // defaults.
  return (
    <View style={useIsShortScreen() && [styles.sideBySide, { flexBasis: 16 * GridBasis * fontScale }]}>
      <Button
        size={ButtonSize.Large}
        titleVariant={TextTransform.Uppercase}
        padding={useIsNarrowScreen() ? GridBasis : undefined}
        {...props}
      />
    </View>
  );
}

/** Stacks the buttons. On short screens, they are side by side if the font size allows it. */
export const FooterButtons = ({ children }: { children: ReactNode }) => (
  <View style={[styles.container, useIsShortScreen() && styles.row]}>{children}</View>
);

const styles = StyleSheet.create({
  container: { gap: GridBasis, padding: 2 * GridBasis },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  sideBySide: { flexGrow: 1, flexShrink: 1 },
});
