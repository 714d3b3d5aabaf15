import { useRef } from 'react';
import { type TextInputProps } from 'react-native';
import { runAfter } from '~/platform/clock';

const setCaretPosition = (field: HTMLInputElement, start: number, end = start) => {
  // Email fields don't support text selection.
  if (field.selectionStart !== null) field.setSelectionRange(start, end);
};

/**
 * Keeps the caret in place during typing. Browsers move it to the end whenever a field's text is set, for example after
 * an edit was rejected or reformatted. When the field receives focus, the caret is placed at the end.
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
      // A click positions the caret after the focus event. Therefore, the caret is moved to the end again afterwards,
      // unless the user presses a key first.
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
