/*
 * Renders a header that opens a list of options, and reports the selection made there. Whether it
 * is open is not stored here but in the surrounding SelectProvider, under an ID that this
 * component creates. Pressing the header registers that ID with a render function and a height.
 * The provider then either shows the function's result in its drawer or reports the select as
 * open, which expands the list below the header. Closing has two steps, close and then closed, so
 * that the list can finish its animation in between.
 */
import { type ReactNode, useEffect, useEffectEvent, useId } from 'react';
import { Platform, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GridBasis, Select, useTheme } from '~/design-system/funding-ui-kit';
import { runAfter } from '~/platform/clock';
import { useResponsive } from '../ui/useResponsive';
import { DrawerSelectContent, type OptionRowData, type SelectLabels, type SelectOption } from './DrawerSelectContent';
import { useSelect } from './SelectProvider';

export const SelectHeaderSize = { Small: 'small', Medium: 'medium', Large: 'large' } as const;
export type SelectHeaderSize = (typeof SelectHeaderSize)[keyof typeof SelectHeaderSize];

export const SelectDrawerHeight = { Auto: 'auto', FullScreen: 'fullScreen' } as const;
export type SelectDrawerHeight = (typeof SelectDrawerHeight)[keyof typeof SelectDrawerHeight];

/**
 * Used as minimum heights, so a header with taller content can grow.
 */
const headerHeights: Record<SelectHeaderSize, number> = {
  small: 4 * GridBasis,
  medium: 5 * GridBasis,
  large: 6 * GridBasis,
};

export type ResponsiveSelectProps = {
  options: readonly SelectOption[];
  selectedValues: readonly string[];
  onSelection: (values: string[]) => void;
  headerRenderer: (open: boolean) => ReactNode;
  /** Renders an option. `close` closes the select. */
  optionRenderer?: (row: OptionRowData, close: () => void) => ReactNode;
  closeOnSelect?: boolean;
  /**
   * Concerns the list below the header. The drawer's backdrop is handled by SelectProvider and
   * closes the drawer regardless of this.
   */
  closeOnOutsidePress?: boolean;
  drawerTitle?: string;
  drawerClearOption?: boolean;
  /** Height in pixels, `auto` to fit the options, or `fullScreen` for the maximum height of the drawer. */
  drawerHeight?: SelectDrawerHeight | number;
  /**
   * Counts in the height calculation for "auto" and doesn't change the rows themselves. Zero is
   * treated like a missing value and gives 40.
   */
  drawerOptionHeight?: number;
  /** Replaces the list of options in the drawer. */
  drawerContent?: (onSelection: (values: string[]) => void, onClosed: () => void) => ReactNode;
  /** Always shows the options in a list below the header instead of the drawer. */
  selectAlways?: boolean;
  disabled?: boolean;
  size?: SelectHeaderSize;
  useFirstOptionHeight?: boolean;
  /**
   * Needed wherever the drawer may be used without drawerContent, because the default drawer
   * content is not rendered without labels.
   */
  labels?: SelectLabels;
  multiSelect?: boolean;
  slotTop?: ReactNode;
  slotBottom?: ReactNode;
  maxSelectItems?: number;
  'aria-label'?: string;
  /** Label of the selected option. Needed if `options` may not contain it. */
  selectedLabel?: string;
};

/** Select whose options open in a list below its header or, on small screens, in the shared drawer. */
export function ResponsiveSelect({
  options,
  selectedValues,
  onSelection,
  headerRenderer,
  optionRenderer,
  closeOnSelect = true,
  closeOnOutsidePress = true,
  drawerTitle,
  drawerClearOption = false,
  drawerHeight = SelectDrawerHeight.Auto,
  drawerOptionHeight,
  drawerContent,
  selectAlways = false,
  disabled = false,
  size = SelectHeaderSize.Medium,
  useFirstOptionHeight = false,
  labels,
  selectedLabel,
  ...shared
}: ResponsiveSelectProps) {
  const id = useId();
  const controller = useSelect();
  const { animations } = useTheme();
  const { height: windowHeight } = useWindowDimensions();
  // The hook must stay on the left of "||". On the right, it would be skipped whenever
  // selectAlways is true, which breaks the fixed order of hooks.
  const isAnchored = !useResponsive().isResolutionForDrawer || selectAlways;
  // Stays false while the options are in the drawer, so the header is then drawn as closed and the
  // list below it is not involved.
  const isOpen = controller.isOpen(id);
  const isClosing = controller.isClosing(id);

  const finishClosing = () => controller.closed(id);
  const finishClosingInEffect = useEffectEvent(finishClosing);
  // Releases the ID on unmount, so the provider doesn't go on treating a removed select as open.
  // The effect event gives the cleanup the current controller, although the effect itself runs
  // once.
  useEffect(() => () => finishClosingInEffect(), []);
  // The list below the header doesn't report when it has closed, so this waits for its animation.
  useEffect(
    () => (isClosing ? runAfter(animations.durationStandard01, () => finishClosingInEffect()) : undefined),
    [isClosing, animations.durationStandard01],
  );

  const renderRow = optionRenderer && ((row: OptionRowData) => optionRenderer(row, finishClosing));

  const renderDrawer = () => {
    // Closes even if closeOnSelect is false, because the default drawer content then calls this
    // just for "Apply". The provider doesn't report a closing state for drawer selects, so the
    // timer above won't complete the closing and this has to do it.
    const selectAndClose = (values: string[]) => {
      controller.close(id);
      onSelection(values);
      finishClosing();
    };
    if (drawerContent) return drawerContent(selectAndClose, finishClosing);
    if (!labels) return null;
    return (
      <DrawerSelectContent
        {...shared}
        {...{ options, selectedValues, closeOnSelect, labels }}
        title={drawerTitle}
        clear={drawerClearOption}
        optionRenderer={renderRow}
        onSelection={selectAndClose}
        onClosed={finishClosing}
      />
    );
  };

  const getRequestedHeight = () => {
    if (typeof drawerHeight === 'number') return drawerHeight;
    if (drawerHeight === SelectDrawerHeight.FullScreen) return windowHeight;
    // Three options with the default height request 70 + 40 * 3 = 190 pixels, or 270 with the
    // extra 80 when closeOnSelect is false. The provider may still adjust this to the window.
    return 70 + (drawerOptionHeight || 40) * options.length + (closeOnSelect ? 0 : 80);
  };

  // Follows the order of the options, not the order in which they were selected.
  const selectedLabels = options.filter(({ value }) => selectedValues.includes(value)).map(({ label }) => label);
  // With the title "Months" and Jan selected, this gives "Months: Jan". Empty parts are dropped,
  // so no stray colon remains if nothing is selected.
  const name = [shared['aria-label'] ?? drawerTitle, selectedLabel ?? selectedLabels.join(', ')]
    .filter(Boolean)
    .join(': ');

  const toggle = () => {
    // The provider keeps this render function, with the props of the moment of the press. Content
    // that must change while the drawer is open needs its own state.
    if (isOpen) controller.close(id);
    else controller.open(id, renderDrawer, getRequestedHeight(), selectAlways);
  };

  // Keeps the open list in front of the elements below it.
  const zIndex = (isOpen && 1000) || (isClosing && 999) || undefined;
  // A closing list gets 999 and an open one 1000, so a list opened while another is still closing
  // appears in front of it.
  return (
    <View style={zIndex && Platform.OS !== 'android' ? [styles.raised, { zIndex }] : undefined}>
      <Pressable
        role="button"
        aria-haspopup={isAnchored ? 'listbox' : 'dialog'}
        aria-label={name || undefined}
        aria-expanded={isOpen}
        aria-disabled={disabled}
        disabled={disabled}
        onPress={toggle}
        style={{ minHeight: headerHeights[size] }}
      >
        {headerRenderer(isOpen)}
      </Pressable>
      {isAnchored && (
        <Select
          {...shared}
          {...{ options, selectedValues, useFirstOptionHeight }}
          open={isOpen}
          optionRenderer={renderRow}
          onSelection={(values) => {
            // Closing comes first here too, as in the drawer. If closeOnSelect is false, the list
            // stays open and still reports each change at once, without an apply step.
            if (closeOnSelect) controller.close(id);
            onSelection(values);
          }}
          onOutsidePress={() => {
            if (closeOnOutsidePress) controller.close(id);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ raised: { position: 'relative' } });
