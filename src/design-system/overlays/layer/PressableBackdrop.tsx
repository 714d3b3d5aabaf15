import { Platform, StyleSheet, View, type ViewProps } from 'react-native';

export interface PressableBackdropProps extends Omit<ViewProps, 'children'> {
  onPress?: () => void;
}

/**
 * Covers the content behind an overlay and handles presses there. Not exposed as a control, because keyboard users can
 * press Escape.
 */
export function PressableBackdrop({ onPress, style, ...rest }: PressableBackdropProps) {
  const handlePress = () => onPress?.();
  // Browsers fire the click after the touch has ended. If the backdrop were removed by then, the click would reach the
  // content behind it.
  const pressProps =
    Platform.OS === 'web'
      ? { onClick: handlePress }
      : { onStartShouldSetResponder: () => true, onResponderRelease: handlePress };
  return <View {...rest} {...pressProps} style={[StyleSheet.absoluteFill, style]} />;
}
