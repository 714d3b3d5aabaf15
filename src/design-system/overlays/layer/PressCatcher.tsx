import { StyleSheet, View, type ViewProps } from 'react-native';

export interface PressCatcherProps extends Omit<ViewProps, 'children'> {
  onPress?: () => void;
}

/** Covers what lies behind an overlay and takes the presses there. It is no control: keyboards have Escape. */
export function PressCatcher({ onPress, style, ...rest }: PressCatcherProps) {
  return (
    <View
      {...rest}
      style={[StyleSheet.absoluteFill, style]}
      onStartShouldSetResponder={() => true}
      onResponderRelease={() => onPress?.()}
    />
  );
}
