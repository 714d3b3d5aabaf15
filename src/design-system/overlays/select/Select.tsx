/*
 * Shows the options of a select in a panel beside its control. `AnchoredOverlay` renders the panel
 * once it has a position and closes it on an outside press. Presses on options go through
 * `useSelectItem`, which gets the owner's own `value` and `onChange`, so no selection is held back
 * here.
 */
import { StyleSheet, View } from 'react-native';
import { type ElementPosition } from '../../foundations/root/RootViewProvider';
import { useLocale } from '../../foundations/locale/useLocale';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { useFocusTrap } from '../layer/useFocusTrap';
import { getPosition } from './anchoredPosition';
import { AnchoredOverlay } from './AnchoredOverlay';
import { SelectSize } from './enumerations';
import { getBoxShadow, getListSurfaceStyle } from './listSurface';
import { OptionList } from './OptionList';
import { type SelectProps } from './SelectContext';
import { useSelectItem } from './useSelectItem';

/** Option list anchored to its control. Used in wide windows. */
export function Select(props: SelectProps) {
  return (
    <AnchoredOverlay viewRef={props.viewRef} onClose={props.onClose}>
      {(position) => <List {...props} position={position} />}
    </AnchoredOverlay>
  );
}

/**
 * Its hooks first run when the position is known, because the overlay doesn't render its children
 * earlier.
 */
function List({ position, ...props }: SelectProps & { position: ElementPosition }) {
  const { size, variant, drawerTitle, slotTop, dropdownWidth, multiselect, autoHeight, renderItem } = props;
  const theme = useTheme();
  const { lang } = useLocale();
  // The selector matches a text input, such as a search field in `slotTop`, as well as the list
  // itself.
  const scope = useFocusTrap('input, [role="listbox"]');
  const onPress = useSelectItem(props);
  // `OptionList` accepts two sizes, so a missing size or one other than Large becomes Medium.
  const rowSize = size === SelectSize.Large ? SelectSize.Large : SelectSize.Medium;
  // Themes without this trait ignore `dropdownWidth`. A width of 0 is later turned into undefined
  // and so counts as not set.
  const width = theme.traits.selectListOwnWidth ? dropdownWidth : undefined;
  return (
    <View
      ref={scope}
      tabIndex={-1}
      style={[
        styles.list,
        getListSurfaceStyle(theme, variant),
        getBoxShadow(theme),
        getPosition(position, rowSize, width || undefined),
      ]}
    >
      {slotTop && <View style={styles.slotTop}>{slotTop}</View>}
      <OptionList
        aria-label={drawerTitle || lang('select')}
        options={props.options}
        value={props.value}
        size={rowSize}
        variant={variant}
        multiselect={multiselect}
        autoHeight={autoHeight}
        renderItem={renderItem}
        onPress={onPress}
      />
    </View>
  );
}

/**
 * The vertical padding belongs to the panel rather than the list, so it stays in place while the
 * rows scroll.
 */
const styles = StyleSheet.create({
  list: { position: 'absolute', paddingVertical: GridBasis, borderRadius: 4 },
  slotTop: { marginVertical: GridBasis, marginHorizontal: 2 * GridBasis },
});
