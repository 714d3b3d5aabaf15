import { Platform, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

export interface FullScreenViewProps extends ViewProps {
  ref?: React.Ref<View>;
}

/** Covers the window. In browsers, it can be rendered anywhere. On phones, its parent has to cover the window, too. */
export function FullScreenView({ style, ...rest }: FullScreenViewProps) {
  return <View {...rest} style={[StyleSheet.absoluteFill, fixedPosition, style]} />;
}

export const fixedPosition = Platform.select({ web: { position: 'fixed' } as unknown as ViewStyle });
