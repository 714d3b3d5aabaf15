/*
 * Shows a text field whose content is kept locally, so typing appears at once, while the parent
 * hears of it through a debounced callback and doesn't have to filter its list on each keystroke.
 * On focus, the existing text is selected so that typing replaces it.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import {
  GridBasis,
  GridVariant,
  Icon,
  IconName,
  IconSize,
  Input,
  InputSize,
  InputType,
  useTheme,
} from '~/design-system/funding';
import { runAfter } from '~/platform/clock';
import { useDebouncedCallback } from '../ui/useDebouncedCallback';
import { useResponsive } from '../ui/useResponsive';

const SEARCH_DEBOUNCE_MS = 100;

type Props = {
  label: string;
  searchText: string;
  onSearchTextChange: (text: string) => void;
  autoFocus?: boolean;
};

/** Debounced search field for a list. */
export function SearchInput({ label, searchText, onSearchTextChange, autoFocus = true }: Props) {
  const { colors } = useTheme();
  const { isResolutionForDrawer } = useResponsive();
  // The prop supplies just the initial text. Later changes to it don't alter the field, so the
  // parent can't reset the text without remounting this.
  const [text, setText] = useState(searchText);
  const field = useRef<TextInput>(null);
  useEffect(() => {
    if (autoFocus) field.current?.focus();
  }, [autoFocus]);
  const reportSearchText = useDebouncedCallback(onSearchTextChange, SEARCH_DEBOUNCE_MS);
  return (
    <View style={isResolutionForDrawer ? styles.inDrawer : styles.inList}>
      <Input
        ref={field}
        type={InputType.Text}
        size={isResolutionForDrawer ? InputSize.Medium : InputSize.Small}
        aria-label={label}
        placeholder={label}
        testID="searchInput"
        value={text}
        // Delayed, because the field first moves its cursor to the end.
        onFocus={() => void runAfter(10, () => selectAll(field.current))}
        onChange={(next) => {
          // The field is controlled by the local text, so this must not wait for the debounce, or
          // typed characters would lag.
          setText(next);
          reportSearchText(next);
        }}
        slotLeft={<Icon name={IconName.Search} size={IconSize.Small} color={colors.iconSecondary} />}
      />
    </View>
  );
}

/** Browsers have a different method for selecting text. */
function selectAll(field: object | null) {
  // With a null field, which is possible if the input was unmounted during the delay, both methods
  // are undefined and nothing happens.
  const { select, setSelection } = (field ?? {}) as {
    select?: () => void;
    setSelection?: (start: number, end: number) => void;
  };
  // The methods were taken off the field, so "call" has to hand it back as "this". The huge end
  // index covers text of any length.
  if (select) select.call(field);
  else setSelection?.call(field, 0, Number.MAX_SAFE_INTEGER);
}

const styles = StyleSheet.create({
  inDrawer: { padding: GridBasis },
  // As high as an option, because the list reserves the height of one row for this field.
  inList: { paddingHorizontal: GridBasis, paddingVertical: GridVariant.Tertiary },
});
