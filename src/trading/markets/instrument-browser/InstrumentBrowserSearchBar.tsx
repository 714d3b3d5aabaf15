/*
 * Draws a pressable frame around a controlled text input. The text belongs to the caller and comes
 * back through `onChange` on each change. The bar itself keeps only a ref for moving the focus
 * into the field and a flag for colouring its border.
 */
import { memo, useRef, useState } from 'react';
import { Pressable, StyleSheet, type TextInput, View } from 'react-native';
import {
  GridBasis,
  Icon,
  IconName,
  Input,
  InputSize,
  InputVariant,
  useContentColumnInset,
  useTheme,
} from '~/design-system';

type Props = {
  value: string;
  onChange: (text: string) => void;
  placeholder: string;
  /** React key that gives each screen its own input. */
  inputKey: string;
};

/** Search bar that focuses its field when pressed anywhere. */
export const InstrumentBrowserSearchBar = memo(function InstrumentBrowserSearchBar({
  value,
  onChange,
  placeholder,
  inputKey,
}: Props) {
  const { fieldPrimary, fontSecondary, interactivePrimary, transparent } = useTheme().colors;
  const marginHorizontal = 2 * GridBasis + useContentColumnInset();
  // A new `inputKey` remounts the input, and the ref then points to the new one.
  const field = useRef<TextInput>(null);
  // Replaces the input's own focus ring, which is disabled below. The border is two pixels wide in
  // both states and only changes its colour, so focusing the field does not move the layout.
  const [isFocused, setIsFocused] = useState(false);
  return (
    <Pressable
      // Not focusable, because keyboard and screen reader users focus the input directly.
      accessible={false}
      tabIndex={-1}
      onPress={() => field.current?.focus()}
      style={[
        styles.bar,
        { marginHorizontal, backgroundColor: fieldPrimary, borderColor: isFocused ? interactivePrimary : transparent },
      ]}
    >
      <Icon name={IconName.Search} size={24} color={fontSecondary} />
      <View style={styles.field}>
        <Input
          key={inputKey}
          ref={field}
          aria-label={placeholder}
          placeholder={placeholder}
          size={InputSize.Medium}
          variant={InputVariant.Transparent}
          disableFocusRing
          value={value}
          onChange={onChange}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
        />
      </View>
    </Pressable>
  );
});

/**
 * On the web, a pressable shows a hand cursor by default. `cursor: 'auto'` prevents this, since
 * the bar acts as a text field and not as a button.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 2 * GridBasis,
    marginBottom: GridBasis,
    paddingLeft: GridBasis,
    borderWidth: 2,
    borderRadius: 4,
    cursor: 'auto',
  },
  field: { flex: 1, minWidth: 0 },
});
