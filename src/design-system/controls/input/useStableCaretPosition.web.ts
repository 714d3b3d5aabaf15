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
  displayedText: string,
): Pick<TextInputProps, 'onFocus' | 'onChange' | 'onSelectionChange'> {
  const selection = useRef({ start: 0, end: 0 });
  return {
    onFocus(event) {
      const field = event.target as unknown as HTMLInputElement;
      const moveCaretToEnd = () => setCaretPosition(field, field.value.length);
      moveCaretToEnd();
      // A click places the caret only after this event. On a busy page a key may come sooner than the timer.
      field.addEventListener('keydown', runAfter(0, moveCaretToEnd), { once: true });
    },
    onSelectionChange(event) {
      selection.current = event.nativeEvent.selection;
    },
    onChange(event) {
      const field = event.target as unknown as HTMLInputElement;
      const typedText = field.value;
      const previousSelection = selection.current;
      const distanceFromEnd = typedText.length - (field.selectionEnd ?? typedText.length);
      queueMicrotask(() => {
        if (field.value === typedText) return;
        if (field.value === displayedText) setCaretPosition(field, previousSelection.start, previousSelection.end);
        else setCaretPosition(field, Math.max(field.value.length - distanceFromEnd, 0));
      });
    },
  };
}
