/*
 * Renders one row of a select list. `ListItem` works out the height and padding, then hands the
 * finished style to a header or option row, while dividers return early. Rows keep no state:
 * selection and keyboard position come in as props, and a press is passed on through `onPress`.
 * With `renderItem`, the caller draws the content, but the row keeps its height and its behaviour.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Divider } from '../../foundations/divider/Divider';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { SelectItemType, type SelectSize, SelectVariant } from './enumerations';
import { getListItemHeight, type ListRow } from './listRows';
import { type SelectOption } from './SelectContext';

export interface ListItemProps {
  /**
   * The list refers to the active row by this ID, because focus itself doesn't move to the rows.
   */
  id: string | undefined;
  row: ListRow;
  /**
   * Also serves as a number: it is the minimum height in pixels if `autoHeight` is set.
   */
  size: SelectSize.Medium | SelectSize.Large;
  variant?: SelectVariant;
  isSelected: boolean;
  /** Whether keyboard navigation has reached this row. */
  isActive: boolean;
  multiselect: boolean;
  /**
   * If false, the row has a fixed height and its label is cut off after one line.
   */
  autoHeight: boolean;
  /**
   * Receives an array even though a row passes exactly one option.
   */
  renderItem?: (options: SelectOption[], type: SelectItemType) => ReactNode;
  onPress: (option: SelectOption) => void;
}

/** Row of a select list: an option, a section header or a divider. */
export function ListItem({ row, autoHeight, size, ...rest }: ListItemProps) {
  // Takes its height from the divider and its margin, not from `size`. That height has to agree
  // with `getListItemHeight`, from which `OptionList` calculates the row offsets.
  if (row.type === 'divider')
    return (
      <View aria-hidden>
        <Divider margin={[1, 0]} />
      </View>
    );

  // A fixed height must come from `getListItemHeight`, as `OptionList` uses the same function to
  // place rows that aren't rendered yet. A different height here would make the list scroll to the
  // wrong place.
  const height: ViewStyle = autoHeight ? { minHeight: size } : { height: getListItemHeight(row, size) };
  // Rows with custom content get no padding or flex layout, so `renderItem` has the full width.
  const inset = !rest.renderItem && [styles.item, (autoHeight || row.type === 'header') && styles.spaced];
  const style = [styles.row, height, inset];
  return row.type === 'header' ? (
    <HeaderRow {...rest} option={row.option} style={style} />
  ) : (
    <OptionRow {...rest} option={row.option} isTruncated={!autoHeight} style={style} />
  );
}

type ListItemRowProps = Omit<ListItemProps, 'row' | 'autoHeight' | 'size'> & {
  option: SelectOption;
  style: StyleProp<ViewStyle>;
};

/**
 * Not pressable and without the `option` role, so a header can't be selected.
 */
function HeaderRow({ option, renderItem, style }: ListItemRowProps) {
  if (renderItem) return <View style={style}>{renderItem([option], SelectItemType.Header)}</View>;
  return (
    <View style={style}>
      <Text size={TextSize.size12} variant={TextVariant.Secondary} numberOfLines={1} style={styles.text}>
        {option.label}
      </Text>
    </View>
  );
}

function OptionRow({
  id,
  option,
  variant,
  isSelected,
  isActive,
  isTruncated,
  multiselect,
  renderItem,
  onPress,
  style,
}: ListItemRowProps & { isTruncated: boolean }) {
  const { colors } = useTheme();
  // `tabIndex={-1}` keeps options out of the Tab order. In a multi-select list, the checkbox marks
  // a selected option instead of the highlight colour, though the label is semi-bold in both kinds
  // of list.
  return (
    <Pressable
      id={id}
      role="option"
      aria-label={option.label}
      aria-selected={isSelected}
      aria-disabled={option.disabled}
      disabled={option.disabled}
      tabIndex={-1}
      onPress={() => onPress(option)}
      style={[isActive && { backgroundColor: colors.interactiveSecondary }, style]}
    >
      {renderItem ? (
        renderItem([option], SelectItemType.Option)
      ) : (
        <>
          {multiselect && (
            <View style={styles.icon}>
              <Icon
                name={isSelected ? IconName.CheckboxChecked : IconName.CheckboxUnchecked}
                color={isSelected ? colors.interactivePrimary : colors.fontTertiary}
              />
            </View>
          )}
          <Text
            size={TextSize.size14}
            variant={textVariant({ variant, isDisabled: option.disabled, isHighlighted: isSelected && !multiselect })}
            weight={isSelected ? TextWeight.SemiBold : TextWeight.Regular}
            numberOfLines={isTruncated ? 1 : undefined}
            style={styles.text}
          >
            {option.label}
          </Text>
        </>
      )}
    </Pressable>
  );
}

interface OptionRowState {
  variant: SelectVariant | undefined;
  isDisabled: boolean | undefined;
  isHighlighted: boolean;
}

/**
 * The order of the checks matters: an option that is both disabled and selected gets the disabled
 * colour. The variant has an effect only on options that are neither disabled nor highlighted.
 */
function textVariant({ variant, isDisabled, isHighlighted }: OptionRowState) {
  if (isDisabled) return TextVariant.Disabled;
  if (isHighlighted) return TextVariant.Info;
  const isSecondary = variant === SelectVariant.Secondary || variant === SelectVariant.SecondaryBordered;
  return isSecondary ? TextVariant.Secondary : TextVariant.Primary;
}

/**
 * The icon's negative margin takes back half of the row's left padding: with a `GridBasis` of 8,
 * its box starts at 16 - 8 = 8 px.
 */
const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  item: { flexDirection: 'row', alignItems: 'center', paddingLeft: 2 * GridBasis, paddingRight: GridBasis },
  spaced: { paddingTop: 2 * GridBasis, paddingBottom: 0.5 * GridBasis },
  icon: { width: 36, height: 36, marginLeft: -GridBasis, alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1 },
});
