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
 * Lets a key press a control on the web. `Pressable` knows both keys of a button there, but no Space for radio buttons,
 * checkboxes, switches and tabs, and no Enter for links.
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
