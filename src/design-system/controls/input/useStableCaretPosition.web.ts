import { useRef } from 'react';
import { type TextInputProps } from 'react-native';
import { runAfter } from '~/platform/clock';

const setCaretPosition = (field: HTMLInputElement, start: number, end = start) => {
  // Fields for addresses have no selection.
  if (field.selectionStart !== null) field.setSelectionRange(start, end);
};

/**
 * Browsers move the caret to the end whenever a field's text is set anew, as when an edit is refused or rewritten.
 * This keeps it where the user types; a field that gets the focus has it after its last character.
 */
export function useStableCaretPosition(
  shown: string,
): Pick<TextInputProps, 'onFocus' | 'onChange' | 'onSelectionChange'> {
  const selection = useRef({ start: 0, end: 0 });
  return {
    onFocus(event) {
      const field = event.target as unknown as HTMLInputElement;
      const placeAtEnd = () => setCaretPosition(field, field.value.length);
      placeAtEnd();
      // A click places the caret only after this event. On a busy page a key may come sooner than the timer.
      field.addEventListener('keydown', runAfter(0, placeAtEnd), { once: true });
    },
    onSelectionChange(event) {
      selection.current = event.nativeEvent.selection;
    },
    onChange(event) {
      const field = event.target as unknown as HTMLInputElement;
      const typed = field.value;
      const before = selection.current;
      const fromEnd = typed.length - (field.selectionEnd ?? typed.length);
      queueMicrotask(() => {
        if (field.value === typed) return;
        if (field.value === shown) setCaretPosition(field, before.start, before.end);
        else setCaretPosition(field, Math.max(field.value.length - fromEnd, 0));
      });
    },
  };
}
