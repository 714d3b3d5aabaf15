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
 * Makes a control respond to a key in browsers. There, `Pressable` supports both keys only for buttons, so radio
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
