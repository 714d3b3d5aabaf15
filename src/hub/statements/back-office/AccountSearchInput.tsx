/*
 * Text field that shows each keystroke at once but passes the text on through a debounced
 * callback.
 */
import { useState } from 'react';
import { Input, InputSize, InputVariant } from '~/design-system/hub';
import { useDebouncedCallback } from '~/page-kit';

const SEARCH_DEBOUNCE_MS = 100;
const label = 'Search by account number';

export function AccountSearchInput({ onSearch }: { onSearch: (text: string) => void }) {
  const [text, setText] = useState('');
  const search = useDebouncedCallback(onSearch, SEARCH_DEBOUNCE_MS);
  return (
    <Input
      aria-label={label}
      placeholder={label}
      size={InputSize.Large}
      variant={InputVariant.SecondaryBordered}
      value={text}
      onChange={(typed) => {
        // The input is controlled, so its state can't wait for the debounce, or typed characters
        // would not appear.
        setText(typed);
        search(typed);
      }}
    />
  );
}
