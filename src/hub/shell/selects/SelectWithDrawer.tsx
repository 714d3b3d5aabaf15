/*
 * Shows a select whose options open in a drawer that is rendered elsewhere and reached through
 * `dispatch`. The drawer only gets a snapshot of its contents, so an effect dispatches them again
 * whenever the options, the pending selection or the measured height change. Presses on options
 * update the pending selection, `commit` hands it to the parent and `cancel` drops it. The parent
 * stays the owner of the final values through `selectedValues`.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { type LayoutChangeEvent, Platform, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale } from '~/design-system';
import {
  getKeyPressProps,
  GridBasis,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/hub';
import { DrawerAction, useDrawerDispatch, useResponsive } from '~/page-kit';
import { hubMessages } from '../../translations';
import { SelectHeader } from './SelectHeader';
import { type DrawerSelectProps, noSelectedValues, type SelectOption, type SelectProps } from './selectProps';

const { cancel: cancelLabel } = hubMessages;
const noop = () => undefined;

/** Select for narrow windows, with the options in a drawer. */
export function SelectWithDrawer({
  options,
  selectedValues = noSelectedValues,
  label,
  optionRenderer = renderOption,
  onSelection = noop,
  onOptionChange = noop,
  onMenuClose = noop,
  closeOnSelect = false,
  multiselect = false,
  disabled = false,
  moreVisible = false,
  color,
  borderColor,
  headerText,
  headerWidth = 120,
  labelOnPress = noop,
  onCancel = noop,
  footerContainer,
  includeChevron = false,
  'aria-label': name,
}: SelectProps & DrawerSelectProps) {
  const { height: windowHeight } = useTheme().zone.layout;
  const { isSmallOrLess } = useResponsive();
  const { bottom } = useSafeAreaInsets();
  const dispatch = useDrawerDispatch();
  const [expanded, setExpanded] = useState(false);
  // Undefined until the contents have been laid out once, so the drawer first opens without a
  // height.
  const [height, setHeight] = useState<number>();
  // Resets the selection when `selectedValues` changes or the drawer opens or closes.
  const [previous, setPrevious] = useState({ selectedValues, expanded });
  // The pending choice, which can differ from `selectedValues` while the drawer is open.
  const [selection, setSelection] = useState(selectedValues);
  // Setting state while rendering makes React render again at once, so the old selection never
  // reaches the screen. The comparison is by identity, which is why the default has to be the
  // shared `noSelectedValues`: an array created on each render would differ every time and never
  // settle.
  if (previous.expanded !== expanded || previous.selectedValues !== selectedValues) {
    setPrevious({ selectedValues, expanded });
    setSelection(selectedValues);
  }

  // Has to dispatch as well, because the effect below only shows the drawer and doesn't hide it
  // when `expanded` turns false.
  const hide = () => {
    setExpanded(false);
    dispatch({ type: DrawerAction.HIDE_DRAWER });
  };
  // Reports an empty array, not the earlier values, and doesn't call `onMenuClose`. The pending
  // choice is dropped by the reset above once `expanded` changes.
  const cancel = () => {
    hide();
    onCancel([]);
  };
  // Closing resets the pending choice to `selectedValues`, so the parent has to store what
  // `onSelection` reports for it to last. Each callback gets its own copy of the array.
  const commit = (values: readonly string[]) => {
    onSelection([...values]);
    hide();
    onMenuClose([...values]);
  };
  // Passes `values` on to `commit` directly, because `selection` still holds the old values until
  // the next render.
  const choose = (values: string[]) => {
    setSelection(values);
    onOptionChange(values);
    if (closeOnSelect) commit(values);
  };
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    // Rounds up so that the last row isn't cut off, and leaves a tenth of the window free: in a
    // window of 800, contents of 400.2 give 401, and contents of 1000 give 720.
    const measured = Math.min(Math.ceil(nativeEvent.layout.height), 0.9 * windowHeight);
    // A height of 0 is ignored and the last one kept.
    if (measured) setHeight(measured);
  };

  // An effect event sees the latest props and state without being a dependency, so callbacks that
  // are new on each render don't cause another dispatch by themselves. The footer gets a function
  // that commits the pending choice and one that replaces it.
  const show = useEffectEvent(() =>
    dispatch({
      type: DrawerAction.SHOW_DRAWER,
      payload: {
        height,
        onBackdropPress: cancel,
        children: (
          <ScrollView style={styles.sheet}>
            <View onLayout={measure} style={{ paddingBottom: bottom }}>
              <SheetHeader title={headerText} onCancel={cancel} />
              <SelectWithDrawerContents
                aria-label={name}
                options={options}
                optionRenderer={optionRenderer}
                multiselect={multiselect}
                selectedValues={selection}
                onSelection={choose}
              />
              {footerContainer?.(() => commit(selection), setSelection)}
            </View>
          </ScrollView>
        ),
      },
    }),
  );
  // Compares by value, because parents create new arrays on each render.
  const contentKey = JSON.stringify([options, selection]);
  // Opening dispatches once without a height. `measure` then sets it, which runs this effect again
  // with the final size.
  useEffect(() => {
    if (expanded) show();
  }, [expanded, contentKey, height]);
  // The drawer lives outside this component and would stay open after it. An effect event is
  // needed to read the current `expanded`, as the cleanup below would otherwise keep the value
  // from the first render, which is false.
  const hideOnUnmount = useEffectEvent(() => {
    if (expanded) dispatch({ type: DrawerAction.HIDE_DRAWER });
  });
  useEffect(() => () => hideOnUnmount(), []);

  return (
    <View style={[Platform.OS !== 'android' && styles.raised]}>
      <SelectHeader
        aria-label={name}
        popupType="dialog"
        isOpen={expanded}
        disabled={disabled}
        hasChevron={includeChevron}
        moreVisible={moreVisible}
        height={isSmallOrLess ? 32 : 40}
        {...(isSmallOrLess ? { color, borderColor } : { style: { width: headerWidth } })}
        onPress={() => {
          // Runs even if the select is disabled; only the opening depends on `disabled`.
          labelOnPress();
          if (!disabled) setExpanded(true);
        }}
      >
        {label}
      </SelectHeader>
    </View>
  );
}

/**
 * The empty view on the left is as wide as the one with the cancel button, which keeps the title
 * in the centre.
 */
function SheetHeader({ title, onCancel }: { title?: string; onCancel: () => void }) {
  const { lang } = useLocale();
  return (
    <View style={styles.header}>
      <View style={styles.side} />
      <View style={styles.title}>
        <Text size={TextSize.size16} weight={TextWeight.Bold} align={TextAlign.Center}>
          {title}
        </Text>
      </View>
      <Pressable role="button" hitSlop={12} onPress={onCancel} style={styles.side}>
        <Text size={TextSize.size14} variant={TextVariant.Secondary} align={TextAlign.Right}>
          {lang(cancelLabel)}
        </Text>
      </Pressable>
    </View>
  );
}

type SelectWithDrawerContentsProps = {
  options: readonly SelectOption[];
  multiselect: boolean;
  optionRenderer: (row: { option: SelectOption; isChecked: boolean }) => ReactNode;
  selectedValues: readonly string[];
  /**
   * Receives the complete new selection, not just the option that was pressed.
   */
  onSelection: (values: string[]) => void;
  'aria-label': string;
};

export function SelectWithDrawerContents({
  options,
  multiselect,
  optionRenderer,
  selectedValues,
  onSelection,
  'aria-label': label,
}: SelectWithDrawerContentsProps) {
  // With several choices, a press toggles: from `a, b`, pressing `b` gives `a`, and pressing `c`
  // gives `a, b, c`. With a single choice the pressed value replaces the rest, and pressing the
  // checked option reports it again instead of clearing it.
  const press = (value: string) => {
    if (!multiselect) onSelection([value]);
    else if (selectedValues.includes(value))
      onSelection(selectedValues.filter((selectedValue) => selectedValue !== value));
    else onSelection([...selectedValues, value]);
  };
  const role = multiselect ? 'checkbox' : 'radio';
  return (
    <View role={multiselect ? 'group' : 'radiogroup'} aria-label={label}>
      {options.map((option) => {
        // Options are matched by `value`, which is also their key, so values have to be unique
        // within the list.
        const isChecked = selectedValues.includes(option.value);
        return (
          <Pressable
            key={option.value}
            role={role}
            aria-label={option.label}
            aria-checked={isChecked}
            onPress={() => press(option.value)}
            {...getKeyPressProps(' ', () => press(option.value))}
          >
            {optionRenderer({ option, isChecked })}
          </Pressable>
        );
      })}
    </View>
  );
}

/** `optionRenderer` is called as a plain function, so hooks have to be in a separate component. */
const renderOption = (row: { option: SelectOption }) => <OptionRenderer {...row} />;

function OptionRenderer({ option }: { option: SelectOption }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.option, { borderTopColor: colors.borderPrimary }]}>
      <Text size={TextSize.size14}>{option.label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  raised: { zIndex: 3 },
  sheet: { flexGrow: 0 },
  header: { flexDirection: 'row', alignItems: 'center', height: 64, padding: 2 * GridBasis },
  side: { flex: 1 },
  title: { flex: 2 },
  option: { height: 48, alignItems: 'center', justifyContent: 'center', borderTopWidth: 1 },
});
