/*
 * Lays out a row as two panels, a label of fixed width and a control that fills the rest, inside a
 * frame and an error tooltip. The caller supplies the contents, the frame's style and the
 * tooltip's state, so the row does no validation or focus tracking. Sizes depend on three inputs:
 * the compact flag, the screen width and the font scale.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { GridBasis, Tooltip, type TooltipPlacement, TooltipType, useTheme } from '~/design-system';
import { useIsNarrowScreen } from '../../screen-kit/device/useIsNarrowScreen';
import {
  LABEL_SURFACE_PADDING_PX,
  ORDER_INPUT_CONTROL_SURFACE_PADDING_Y_COMPACT_PX,
  ORDER_INPUT_LABEL_COLUMN_WIDTH_PX,
  ORDER_INPUT_PANEL_HEIGHT_COMPACT_PX,
  ORDER_INPUT_PANEL_HEIGHT_PX,
  SURFACE_GAP_PX,
} from './inputRowDimensions';
import { useInputRowFontScale } from './useInputRowFontScale';

type Props = {
  /**
   * Selects the compact panel height and paddings. The label's width doesn't depend on it.
   */
  compactLayout?: boolean;
  /** Returned by `useOrderInputRowFocusRing`. */
  focusRingStyle: ViewStyle;
  tooltipContent: string;
  tooltipPlacement?: TooltipPlacement;
  /**
   * The tooltip is attached to the whole row, not just the input, and gets a delay of 125.
   */
  tooltipActive: boolean;
  label: ReactNode;
  /** Input field and the buttons next to it. */
  stepperRow: ReactNode;
};

/** Ticket row with a label on the left, an input on the right, and a frame around both. */
export function OrderInputRowShell({
  compactLayout = false,
  focusRingStyle,
  tooltipContent,
  tooltipPlacement,
  tooltipActive,
  label,
  stepperRow,
}: Props) {
  // The height follows the theme's font scale, while the label's width follows
  // useInputRowFontScale, so the two can grow by different factors.
  const { colors, zone } = useTheme();
  const isNarrow = useIsNarrowScreen();
  // The panel grows with the font size.
  const scale = Math.max(zone.fontScale, 1);
  // Shared by both panels so that their height and background match. A font scale of 0.8 is raised
  // to 1 and keeps the base height, while 1.5 makes the panels half as tall again.
  const panel = {
    height: scale * (compactLayout ? ORDER_INPUT_PANEL_HEIGHT_COMPACT_PX : ORDER_INPUT_PANEL_HEIGHT_PX),
    backgroundColor: colors.fieldPrimary,
  };
  // The hook is called outside the condition, so it runs on every render as React requires.
  const labelWidth =
    useInputRowFontScale() * (isNarrow ? NARROW_LABEL_COLUMN_WIDTH : ORDER_INPUT_LABEL_COLUMN_WIDTH_PX);
  return (
    <Tooltip
      type={TooltipType.Error}
      content={tooltipContent}
      placement={tooltipPlacement}
      active={tooltipActive}
      delay={125}
    >
      <View style={focusRingStyle}>
        <View style={styles.row}>
          <View style={[styles.labelColumn, { width: labelWidth }]}>
            <View
              style={[
                styles.panel,
                styles.labelPanel,
                compactLayout ? styles.compactLabel : styles.label,
                isNarrow && styles.narrowLabel,
                panel,
              ]}
            >
              <View style={styles.labelContent}>{label}</View>
            </View>
          </View>
          <View style={styles.controlColumn}>
            <View
              style={[styles.panel, styles.controlPanel, compactLayout ? styles.compactControl : styles.control, panel]}
            >
              <View style={styles.stepperRow}>{stepperRow}</View>
            </View>
          </View>
        </View>
      </View>
    </Tooltip>
  );
}

/**
 * Applied to the outer corners only: the left ones of the label and the right ones of the control.
 * The corners next to the gap stay square.
 */
const BORDER_RADIUS = 4;
const NARROW_LABEL_COLUMN_WIDTH = 10 * GridBasis;

/**
 * Later entries in a style array win, so narrowLabel must stay after label and compactLabel for
 * its smaller padding to replace theirs.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch', width: '100%', zIndex: 100 },
  labelColumn: { flexShrink: 0, marginRight: SURFACE_GAP_PX },
  narrowLabel: { paddingHorizontal: GridBasis / 2 },
  controlColumn: { flex: 1, minWidth: 0 },
  panel: { width: '100%', justifyContent: 'center', overflow: 'hidden' },
  labelPanel: { alignItems: 'center', borderTopLeftRadius: BORDER_RADIUS, borderBottomLeftRadius: BORDER_RADIUS },
  label: { paddingHorizontal: LABEL_SURFACE_PADDING_PX },
  compactLabel: {
    paddingVertical: 10,
    paddingHorizontal: LABEL_SURFACE_PADDING_PX,
  },
  labelContent: { width: '100%', alignItems: 'center' },
  controlPanel: { minWidth: 0, borderTopRightRadius: BORDER_RADIUS, borderBottomRightRadius: BORDER_RADIUS },
  control: { padding: GridBasis },
  compactControl: {
    paddingVertical: ORDER_INPUT_CONTROL_SURFACE_PADDING_Y_COMPACT_PX,
    paddingHorizontal: GridBasis,
  },
  stepperRow: { flexDirection: 'row', alignItems: 'center', width: '100%' },
});
