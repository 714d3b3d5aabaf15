import { type ReactNode } from 'react';
import { Dimensions, KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { useIsKeyboardOpen } from '~/platform/keyboard';
import { getKeyboardOffset } from './modalLayout';

/** Keeps a modal's content above the on-screen keyboard, which would otherwise cover it on iPhones. */
export function KeyboardAvoidingContent({ isActive, children }: { isActive: boolean; children: ReactNode }) {
  const isKeyboardOpen = useIsKeyboardOpen();
  if (!isActive || Platform.OS !== 'ios') return children;
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={getKeyboardOffset(Dimensions.get('window').height)}
      style={styles.container}
    >
      <View style={[styles.content, isKeyboardOpen && styles.raised]}>{children}</View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  container: { flexShrink: 1, justifyContent: 'center' },
  content: { flexShrink: 1, overflow: 'hidden' },
  raised: { marginBottom: 60 },
});
