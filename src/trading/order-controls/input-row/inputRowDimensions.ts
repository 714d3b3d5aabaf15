import { type ViewStyle } from 'react-native';
import { GridBasis } from '~/design-system';

// Dimensions of a row with a label next to its input, in pixels.

export const SURFACE_GAP_PX = 1;
export const ORDER_INPUT_LABEL_COLUMN_WIDTH_PX = 15 * GridBasis;
export const ORDER_INPUT_PANEL_HEIGHT_PX = 65;
export const ORDER_INPUT_PANEL_HEIGHT_COMPACT_PX = 48;
export const ORDER_INPUT_CONTROL_SURFACE_PADDING_Y_COMPACT_PX = 2;
export const LABEL_SURFACE_PADDING_PX = 20;
export const ORDER_INPUT_FOCUS_RING_WIDTH_PX = 2;
export const ORDER_INPUT_FOCUS_RING_RADIUS_PX = 6;

export const ORDER_INPUT_FOCUS_RING_BASE_STYLE = {
  alignSelf: 'stretch',
  width: '100%',
  borderWidth: ORDER_INPUT_FOCUS_RING_WIDTH_PX,
  borderRadius: ORDER_INPUT_FOCUS_RING_RADIUS_PX,
} satisfies ViewStyle;

/** Makes the hit area of small text at least 24 pixels high without affecting the layout. */
export const SMALL_TEXT_TOUCH_PADDING = { paddingVertical: 5, marginVertical: -5 } satisfies ViewStyle;
