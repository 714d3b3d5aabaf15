/*
 * Shows the options of a select in a bottom sheet with actions in its header. A single-select list
 * passes a choice straight to the owner's `onChange`. A multi-select list collects changes in
 * local state, which reaches the owner when "Apply" is pressed and is dropped when the sheet
 * unmounts without it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextAlign, TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { getShadowCss } from '../../foundations/theme/shadows';
import { useTheme } from '../../foundations/theme/useTheme';
import { BOTTOM_SHEET_PADDING, BottomSheet } from '../bottom-sheet/BottomSheet';
import { SelectSize } from './enumerations';
import { OptionList } from './OptionList';
import { type SelectProps } from './SelectContext';
import { useSelectItem } from './useSelectItem';

export interface SelectBottomSheetProps extends SelectProps {
  /**
   * Called instead of `onClose` when the user cancels, so closing the sheet is then up to this
   * function.
   */
  onCancel?: () => void;
}

/**
 * Option list in a bottom sheet. Used in narrow windows. A multi-select list reports the selection when the user
 * presses "Apply".
 */
export function SelectBottomSheet(props: SelectBottomSheetProps) {
  const { options, value, multiselect, drawerTitle, slotTop, onChange, onClose, onCancel } = props;
  const { lang } = useLocale();
  // Takes `value` on the first render only. If the owner changes it while the sheet is mounted, a
  // multi-select list keeps showing its own selection.
  const [pendingSelection, setPendingSelection] = useState<readonly string[]>(value);
  const selection = multiselect ? pendingSelection : value;
  // The value and the setter have to belong together. Combining the pending selection with the
  // owner's `onChange` would report choices before they are applied.
  const onPress = useSelectItem({
    multiselect,
    value: selection,
    onChange: multiselect ? setPendingSelection : onChange,
    onClose,
  });
  const title = drawerTitle || lang('select');
  // Clearing the list changes just the pending selection. Pressing "Clear" and then "Apply" calls
  // `onChange([])`, whereas "Clear" and then "Cancel" leaves the owner's value as it was.
  const apply = () => {
    // The copy turns the read-only state into the mutable array that `onChange` expects, so that
    // the owner doesn't share it.
    onChange([...pendingSelection]);
    onClose();
  };
  // A single-select list extends into the padding of the sheet. In a multi-select list, the bar
  // with the button lies below the rows, so no space is added.
  return (
    <BottomSheet
      title={title}
      slotTop={slotTop}
      slotLeft={
        multiselect ? (
          <HeaderAction title={lang('clear')} align={TextAlign.Left} onPress={() => setPendingSelection([])} />
        ) : (
          // Same width as the opposite side, so that the title is centred.
          <View style={[styles.action, styles.clear]} />
        )
      }
      slotRight={<HeaderAction title={lang('cancel')} align={TextAlign.Right} onPress={onCancel ?? onClose} />}
      slotBottom={multiselect && <Apply title={lang('apply')} onPress={apply} />}
    >
      <OptionList
        aria-label={title}
        options={options}
        value={selection}
        size={SelectSize.Large}
        variant={props.variant}
        multiselect={multiselect}
        renderItem={props.renderItem}
        spaceBelow={multiselect ? 0 : BOTTOM_SHEET_PADDING}
        onPress={onPress}
      />
    </BottomSheet>
  );
}

interface HeaderActionProps {
  title: string;
  align: TextAlign.Left | TextAlign.Right;
  onPress: () => void;
}

/**
 * The alignment also decides the colour and the margins: left stands for the clearing action,
 * right for cancelling.
 */
function HeaderAction({ title, align, onPress }: HeaderActionProps) {
  const isLeft = align === TextAlign.Left;
  return (
    <Pressable role="button" onPress={onPress} style={[styles.action, isLeft ? styles.clear : styles.cancel]}>
      <Text size={TextSize.size12} variant={isLeft ? TextVariant.Info : TextVariant.Secondary} align={align}>
        {title}
      </Text>
    </Pressable>
  );
}

function Apply({ title, onPress }: { title: string; onPress: () => void }) {
  const { colors } = useTheme();
  // The negative offset casts the shadow upwards, onto the rows that scroll behind the bar's upper
  // edge.
  const shadow = getShadowCss({
    color: colors.shadow,
    offsetX: 0,
    offsetY: -4,
    radius: 8,
    opacity: 0.08,
    elevation: 1,
  });
  return (
    <View style={[styles.apply, shadow, { backgroundColor: colors.backgroundTertiary }]}>
      <Button type={ButtonType.Primary} size={ButtonSize.Large} title={title} onPress={onPress} />
    </View>
  );
}

/**
 * The minimum width gives both sides of the header the same size as long as their labels fit into
 * 60 px. The automatic margins push the actions to the outer edges.
 */
const styles = StyleSheet.create({
  action: { minWidth: 60, justifyContent: 'center' },
  clear: { marginLeft: 2 * GridBasis, marginRight: 'auto' },
  cancel: { marginLeft: 'auto', marginRight: 2 * GridBasis },
  apply: { paddingVertical: 16, paddingHorizontal: 12 },
});
