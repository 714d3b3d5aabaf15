import { type ReactNode, useRef, useState } from 'react';
import { Modal, Platform, Pressable, StyleSheet, Text, View } from 'react-native';
import * as v from 'valibot';
import { getServiceUrls } from './environments';
import { parseJson } from './parseJson';
import { WebView } from './webView';

// Drops all other fields, because the provider's messages may contain account numbers and names.
const metadata = v.object({
  institution: v.nullish(v.object({ id: v.optional(v.string()) })),
  accounts: v.optional(v.array(v.object({ id: v.string(), type: v.optional(v.string()) })), []),
});
const error = v.object({ errorCode: v.optional(v.string()), errorType: v.optional(v.string()) });
const resultSchema = v.variant('outcome', [
  v.object({ type: v.literal('bank-link'), outcome: v.literal('success'), publicToken: v.string(), metadata }),
  v.object({ type: v.literal('bank-link'), outcome: v.literal('exit'), error: v.nullable(error), metadata }),
]);

export type BankLinkMetadata = v.InferOutput<typeof metadata>;
export type BankLinkError = v.InferOutput<typeof error>;

export type BankLinkProps = {
  /** Single-use token that opens the provider's page. */
  token: string;
  /** Called when the bank is linked. Each session ends with either `onSuccess` or `onExit`. */
  onSuccess: (publicToken: string, metadata: BankLinkMetadata) => void;
  /** The error is null if the user closed the page. */
  onExit: (error: BankLinkError | null, metadata: BankLinkMetadata) => void;
  closeLabel: string;
  /** Label of the button that opens the page. */
  children: ReactNode;
};

/**
 * Button that lets users link their bank on the provider's own page, where they also enter their passwords. The
 * provider's API is encapsulated in this file.
 */
export function BankLink({ token, onSuccess, onExit, closeLabel, children }: BankLinkProps) {
  const [isOpen, setIsOpen] = useState(false);
  // A ref, because a second message can arrive before the next render.
  const isRunning = useRef(false);

  const open = () => {
    isRunning.current = true;
    setIsOpen(true);
  };
  const finish = (notify: () => void) => {
    if (!isRunning.current) return;
    isRunning.current = false;
    setIsOpen(false);
    notify();
  };
  const handleMessage = (text: string) => {
    const result = v.safeParse(resultSchema, parseJson(text));
    if (!result.success) return;
    const { output } = result;
    finish(() =>
      output.outcome === 'success'
        ? onSuccess(output.publicToken, output.metadata)
        : onExit(output.error, output.metadata),
    );
  };
  const close = () => finish(() => onExit(null, { accounts: [] }));
  const fail = () => finish(() => onExit({ errorCode: 'PAGE_NOT_LOADED', errorType: 'CONNECTION' }, { accounts: [] }));
  return (
    <>
      <Pressable role="button" onPress={open}>
        {children}
      </Pressable>
      <Modal aria-label="Link your bank" visible={isOpen} transparent animationType="fade" onRequestClose={close}>
        <View style={styles.backdrop}>
          <View style={styles.window}>
            <WebView
              title="Link your bank"
              source={{ uri: `${getServiceUrls().bankLink}?token=${encodeURIComponent(token)}` }}
              isSandboxed
              onMessage={handleMessage}
              onError={fail}
            />
            <Pressable role="button" aria-label={closeLabel} onPress={close} hitSlop={8} style={styles.close}>
              <Text style={styles.cross}>✕</Text>
            </Pressable>
          </View>
        </View>
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(8, 12, 20, 0.7)' },
  window: {
    width: Platform.OS === 'web' ? '94%' : '100%',
    maxWidth: 480,
    height: Platform.OS === 'web' ? '90%' : '100%',
    maxHeight: Platform.OS === 'web' ? 720 : undefined,
    overflow: 'hidden',
    borderRadius: Platform.OS === 'web' ? 8 : 0,
    backgroundColor: '#fff',
  },
  close: {
    position: 'absolute',
    top: Platform.OS === 'ios' ? 56 : 12,
    right: 12,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: '#e6eaf0',
  },
  cross: { color: '#1d2733', fontSize: 16 },
});
