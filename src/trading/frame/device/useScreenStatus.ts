import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** Whether the calling screen is the one in use, and whether the device's keyboard covers a part of it. */
export function useScreenStatus() {
  const isFocused = useIsFocused();
  const [isKeyboardOpen, setIsKeyboardOpen] = useState(false);
  useEffect(() => {
    const opened = Keyboard.addListener('keyboardDidShow', () => setIsKeyboardOpen(true));
    const closed = Keyboard.addListener('keyboardDidHide', () => setIsKeyboardOpen(false));
    return () => {
      opened.remove();
      closed.remove();
    };
  }, []);
  return { isFocused, isKeyboardOpen };
}
