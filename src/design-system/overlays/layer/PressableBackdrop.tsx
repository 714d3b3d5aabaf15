import { Platform, StyleSheet, View, type ViewProps } from 'react-native';

export interface PressableBackdropProps extends Omit<ViewProps, 'children'> {
  onPress?: () => void;
}

/** Covers what lies behind an overlay and takes the presses there. It is no control: keyboards have Escape. */
export function PressableBackdrop({ onPress, style, ...rest }: PressableBackdropProps) {
  const report = () => onPress?.();
  // A browser clicks after the finger has left: a catcher that went with the touch would let that click through.
  const press =
    Platform.OS === 'web' ? { onClick: report } : { onStartShouldSetResponder: () => true, onResponderRelease: report };
  return <View {...rest} {...press} style={[StyleSheet.absoluteFill, style]} />;
}
