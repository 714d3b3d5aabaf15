import { Platform, type ViewProps } from 'react-native';

export interface KeyEvent {
  key: string;
  altKey: boolean;
  metaKey: boolean;
  target: unknown;
  currentTarget: unknown;
  preventDefault(): void;
}

/**
 * Lets users press a control with a key in browsers. `Pressable` supports both keys only for buttons there, so radio
 * buttons, checkboxes, switches and tabs need this for Space, and links for Enter.
 */
export function getKeyPressProps(key: ' ' | 'Enter', onPress: () => void): ViewProps | undefined {
  if (Platform.OS !== 'web') return undefined;
  const onKeyDown = (event: KeyEvent) => {
    if (event.key !== key || event.target !== event.currentTarget) return;
    event.preventDefault();
    onPress();
  };
  return { onKeyDown } as ViewProps;
}
