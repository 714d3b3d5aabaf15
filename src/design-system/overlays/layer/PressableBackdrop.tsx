import { Platform, StyleSheet, View, type ViewProps } from 'react-native';

export interface PressableBackdropProps extends Omit<ViewProps, 'children'> {
  onPress?: () => void;
}

/** Covers what lies behind an overlay and takes the presses there. It is no control: keyboards have Escape. */
export function PressableBackdrop({ onPress, style, ...rest }: PressableBackdropProps) {
  const handlePress = () => onPress?.();
  // A browser clicks after the finger has left: a catcher that went with the touch would let that click through.
  const pressProps =
    Platform.OS === 'web'
      ? { onClick: handlePress }
      : { onStartShouldSetResponder: () => true, onResponderRelease: handlePress };
  return <View {...rest} {...pressProps} style={[StyleSheet.absoluteFill, style]} />;
}
