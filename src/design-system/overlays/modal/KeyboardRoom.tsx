import { useEffect, useState, type ReactNode } from 'react';
import { Dimensions, Keyboard, KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { keyboardOffset } from './modalLayout';

/** Keeps a modal's content clear of the on-screen keyboard, where iPhones would cover it. */
export function KeyboardRoom({ isActive, children }: { isActive: boolean; children: ReactNode }) {
  const isShown = useKeyboardShown(isActive);
  if (!isActive || Platform.OS !== 'ios') return children;
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={keyboardOffset(Dimensions.get('window').height)}
      style={styles.room}
    >
      <View style={[styles.content, isShown && styles.raised]}>{children}</View>
    </KeyboardAvoidingView>
  );
}

function useKeyboardShown(isActive: boolean) {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    if (!isActive) return undefined;
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => setIsShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsShown(false)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [isActive]);
  return isActive && isShown;
}

const styles = StyleSheet.create({
  room: { flexShrink: 1, justifyContent: 'center' },
  content: { flexShrink: 1, overflow: 'hidden' },
  raised: { marginBottom: 60 },
});
