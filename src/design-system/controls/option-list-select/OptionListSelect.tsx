import { useEffect, useEffectEvent, useId, useRef, useState, type ReactNode } from 'react';
import { FlatList, Platform, Pressable, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { after } from '~/platform/clock';
import { useLocale } from '../../foundations/locale/useLocale';
import { GridBasis } from '../../foundations/theme/grid';
import { type ColorRole } from '../../foundations/theme/palettes';
import { getShadowCss } from '../../foundations/theme/shadows';
import { useTheme } from '../../foundations/theme/useTheme';
import { useDismissal } from '../../overlays/layer/useDismissal';
import { useFocusScope } from '../../overlays/layer/useFocusScope';
import { useOutsidePress } from '../../overlays/layer/useOutsidePress';
import { useOptionKeys } from '../../overlays/select/useOptionKeys';
import { DefaultOptionRenderer } from './DefaultOptionRenderer';
import { SelectAlignment, SelectPlacement, SelectWidthType } from './enumerations';

export interface ListOption<Value extends string | number = string> {
  label: string;
  /** Unique within one list. */
  value: Value;
  disabled?: boolean;
}

export interface OptionListSelectProps<Value extends string | number, Option extends ListOption<Value>> {
  /** The owner opens and closes the list. */
  open: boolean;
  options: readonly Option[];
  selectedValues: readonly Value[];
  onSelection: (values: Value[]) => void;
  /** A click elsewhere on the page, or Escape. */
  onOutsidePress?: () => void;
  optionRenderer?: (row: { option: Option; isChecked: boolean }) => ReactNode;
  multiSelect?: boolean;
  /** More rows than this are scrolled. */
  maxSelectItems?: number;
  slotTop?: ReactNode;
  slotBottom?: ReactNode;
  widthType?: SelectWidthType;
  alignment?: SelectAlignment;
  placement?: SelectPlacement;
  /** Draws only the rows that are near to the visible ones. */
  enableVirtualization?: boolean;
  /** The first row that is measured decides on the height of all. */
  useFirstOptionHeight?: boolean;
  'aria-label'?: string;
}

export interface OptionListLook {
  fill: ColorRole;
  shadowRadius: number;
  shadowOpacity: number;
}

type Props<Value extends string | number, Option extends ListOption<Value>> = OptionListSelectProps<Value, Option> & {
  look: OptionListLook;
};

/** A list of options that drops out of its anchor, after which it stands in the anchor's container. */
export function OptionListSelect<Value extends string | number, Option extends ListOption<Value>>({
  look,
  ...props
}: Props<Value, Option>) {
  const { open, options, slotTop, slotBottom, maxSelectItems = 6, useFirstOptionHeight: keepsFirst = false } = props;
  const { widthType = SelectWidthType.Full, alignment = SelectAlignment.Left, onOutsidePress } = props;
  const { colors, animations } = useTheme();
  const [isMeasured, setIsMeasured] = useState(false);
  const [rowHeight, setRowHeight] = useState(0);

  const visibleRows = Math.min(
    options.length + (slotTop ? 1 : 0) + (slotBottom ? 1 : 0),
    maxSelectItems + (slotTop ? 1 : 0),
  );
  const duration = animations.durationStandard01;
  const isRendered = useRendered(open, duration);
  const height = useSharedValue(0);
  const target = open ? rowHeight * visibleRows : 0;
  useEffect(() => {
    height.set(withTiming(target, { duration, easing: Easing.out(Easing.cubic) }));
  }, [height, target, duration]);
  const grown = useAnimatedStyle(() => ({ height: height.get() }));

  const close = () => onOutsidePress?.();
  const content = useFocusScope('input, [role="listbox"]', open);
  useOutsidePress(content, open, close, 'click');
  useDismissal(close, open);

  // A list as wide as its content is laid out once before it first opens.
  const isDrawn = isRendered || (widthType === SelectWidthType.Auto && !isMeasured);
  if (!isDrawn) return null;

  const isFull = widthType === SelectWidthType.Full;
  const width: ViewStyle = { width: isFull ? '100%' : 'auto' };
  const isAbove = props.placement === SelectPlacement.Top;
  const shadow = getShadowCss({
    color: colors.shadow,
    offsetX: 0,
    offsetY: 4,
    radius: look.shadowRadius,
    opacity: look.shadowOpacity,
    elevation: 100,
  });
  return (
    <View style={[styles.selectPointer, isAbove ? { top: 0 } : { bottom: 0 }]}>
      <View
        ref={content}
        tabIndex={-1}
        aria-hidden={!open}
        style={[
          styles.content,
          alignment === SelectAlignment.Right ? { left: 0 } : { right: 0 },
          isAbove ? { bottom: 0 } : { top: 0 },
          width,
          open && shadow,
        ]}
      >
        <Animated.View
          onLayout={() => setIsMeasured(true)}
          style={[styles.box, width, { backgroundColor: colors[look.fill] }, grown]}
        >
          <OptionRows
            {...props}
            isFull={isFull}
            isScrolled={options.length > maxSelectItems}
            onRowHeight={(measured) => setRowHeight((known) => (keepsFirst && known ? known : measured))}
          />
        </Animated.View>
      </View>
    </View>
  );
}

/** Stays true until the list has closed. */
function useRendered(open: boolean, duration: number) {
  const [isRendered, setIsRendered] = useState(open);
  if (open && !isRendered) setIsRendered(true);
  const end = useEffectEvent(() => setIsRendered(false));
  useEffect(() => (open ? undefined : after(duration, () => end())), [open, duration]);
  return isRendered;
}

type RowsProps<Value extends string | number, Option extends ListOption<Value>> = OptionListSelectProps<
  Value,
  Option
> & { isFull: boolean; isScrolled: boolean; onRowHeight: (height: number) => void };

function OptionRows<Value extends string | number, Option extends ListOption<Value>>({
  open,
  options,
  selectedValues,
  onSelection,
  optionRenderer,
  multiSelect = false,
  slotTop,
  slotBottom,
  enableVirtualization = true,
  isFull,
  isScrolled,
  onRowHeight,
  'aria-label': label,
}: RowsProps<Value, Option>) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const id = useId();
  const list = useRef<FlatList<Option>>(null);

  const press = ({ value, disabled }: Option) => {
    if (disabled) return;
    if (!multiSelect) onSelection([value]);
    else if (selectedValues.includes(value)) onSelection(selectedValues.filter((selected) => selected !== value));
    else onSelection([...selectedValues, value]);
  };
  const { activeIndex, keyProps } = useOptionKeys({
    count: options.length,
    canChoose: (index) => !options[index]?.disabled,
    textOf: (index) => options[index]?.label ?? '',
    start: options.findIndex(({ value }) => selectedValues.includes(value)),
    onChoose(index) {
      const option = options[index];
      if (option) press(option);
    },
    reveal(index) {
      const row = Platform.OS === 'web' ? document.getElementById(id + index) : undefined;
      if (row) row.scrollIntoView({ block: 'nearest' });
      else list.current?.scrollToIndex({ index, animated: false, viewPosition: 0.5 });
    },
  });
  const aria = {
    role: Platform.OS === 'web' ? 'listbox' : 'list',
    'aria-multiselectable': multiSelect || undefined,
    'aria-activedescendant': activeIndex === undefined ? undefined : id + activeIndex,
  } as ViewProps;
  return (
    <>
      {enableVirtualization && slotTop}
      <FlatList
        {...aria}
        {...(open && keyProps)}
        ref={list}
        aria-label={label ?? lang('select')}
        data={options}
        keyExtractor={({ value }) => String(value)}
        renderItem={({ item, index }) => {
          const isChecked = selectedValues.includes(item.value);
          return (
            <Pressable
              id={id + index}
              role="option"
              aria-label={item.label}
              aria-selected={isChecked}
              aria-disabled={item.disabled}
              disabled={item.disabled}
              tabIndex={-1}
              onPress={() => press(item)}
              onLayout={({ nativeEvent }) => onRowHeight(nativeEvent.layout.height)}
              style={[styles.row, index === activeIndex && { backgroundColor: colors.interactiveSecondaryHover }]}
            >
              {optionRenderer ? (
                optionRenderer({ option: item, isChecked })
              ) : (
                <DefaultOptionRenderer option={item} isChecked={isChecked} isMultiSelect={multiSelect} />
              )}
            </Pressable>
          );
        }}
        ListHeaderComponent={enableVirtualization ? undefined : <>{slotTop}</>}
        ListFooterComponent={<>{slotBottom}</>}
        disableVirtualization={!enableVirtualization}
        initialNumToRender={enableVirtualization ? 14 : options.length}
        onScrollToIndexFailed={({ index, averageItemLength }) =>
          list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false })
        }
        showsVerticalScrollIndicator={isScrolled}
        keyboardShouldPersistTaps="handled"
        style={isFull ? styles.full : styles.auto}
      />
    </>
  );
}

const styles = StyleSheet.create({
  selectPointer: { position: 'absolute', left: 0, right: 0, zIndex: 100 },
  content: { position: 'absolute', zIndex: 100, borderRadius: 4, outlineStyle: 'none' as 'solid' },
  box: { borderRadius: 4, overflow: 'hidden' },
  row: { paddingVertical: GridBasis },
  full: { width: '100%' },
  auto: { alignSelf: 'flex-start' },
});
