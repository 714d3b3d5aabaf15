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
 * Makes a control respond to a key in browsers, where `Pressable` supports both Space and Enter only for buttons. Radio
 * buttons, checkboxes, switches and tabs need this for Space. Links need it for Enter.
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
