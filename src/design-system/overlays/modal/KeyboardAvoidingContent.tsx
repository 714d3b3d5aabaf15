import { type ReactNode } from 'react';
import { Dimensions, KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { useIsKeyboardOpen } from '~/platform/keyboard';
import { getKeyboardOffset } from './modalLayout';

/** Keeps a modal's content clear of the on-screen keyboard, where iPhones would cover it. */
export function KeyboardAvoidingContent({ isActive, children }: { isActive: boolean; children: ReactNode }) {
  const isShown = useIsKeyboardOpen();
  if (!isActive || Platform.OS !== 'ios') return children;
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={getKeyboardOffset(Dimensions.get('window').height)}
      style={styles.room}
    >
      <View style={[styles.content, isShown && styles.raised]}>{children}</View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  room: { flexShrink: 1, justifyContent: 'center' },
  content: { flexShrink: 1, overflow: 'hidden' },
  raised: { marginBottom: 60 },
});
