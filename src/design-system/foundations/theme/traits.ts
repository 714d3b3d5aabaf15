import { type ColorRole } from './palettes';
import { darkShadows, lightShadows, type ShadowStyle } from './shadows';
import { Color } from './Color';
import { Theme } from './Theme';

export interface SwitchMetrics {
  thumb: number;
  padding: number;
  width: number;
  height: number;
  radius: number;
}

/** Colour role with an optional opacity. */
export interface Tint {
  role: ColorRole;
  opacity?: number;
}

export type SwitchTints = Record<'track' | 'thumb', Tint>;

/**
 * Differences between the current design and the older one, which the native detail screens use. Components read them
 * from the theme instead of checking which design is active.
 */
export interface ThemeTraits {
  /** Default line height as a multiple of the font size. If undefined, the platform's default applies. */
  textLineHeight: number | undefined;
  /**
   * Colour for the title and icon on a primary button. In the older light theme, these buttons are too light for white
   * text.
   */
  primaryButtonTextColor: ColorRole;
  segmentHoverFill: ColorRole;
  segmentShadow: { regular: ShadowStyle; vivid: ShadowStyle };
  /** Fill for secondary input fields with a border. */
  secondaryBorderedFill: ColorRole;
  switchSizes: { medium: SwitchMetrics; large: SwitchMetrics };
  switchDisabled: Record<'on' | 'off', SwitchTints>;
  switchThumbShadow: ShadowStyle | undefined;
  /** Whether the bordered variants of select lists have a visible border. */
  selectListBordered: boolean;
  /** Whether `dropdownWidth` sets the width of a select list. Otherwise the list is as wide as its anchor. */
  selectListOwnWidth: boolean;
  modalFill: ColorRole;
  modalShadow: ShadowStyle | undefined;
  tooltipShadow: Record<'info' | 'status' | 'untyped', ShadowStyle>;
  toast: {
    /**
     * Whether toasts fade in and out, show a progress bar, support an action, pause while hovered, and adapt to small
     * screens.
     */
    rich: boolean;
    /** Default time until a toast closes, in milliseconds. If undefined, toasts stay open. */
    duration: number | undefined;
    width: number | undefined;
    margin: number[];
    successIcon: 'RadioActive' | 'RadioActive1';
  };
  /**
   * Whether tabs have states, a hover effect, equal widths when stretched, and space reserved for the "more" button.
   */
  richTabs: boolean;
  pagination: { cell: number; font: number; hasSeparateCounter: boolean };
  clippedPillFlag: boolean;
}

/** Thumb diameter, in pixels. */
export const SWITCHER_SIZES = { medium: 18, large: 24 };
/** Thumb diameter in the older design, which has only one size. */
export const SWITCHER_SIZE = 20;

const currentSwitchSizes = {
  medium: { thumb: SWITCHER_SIZES.medium, padding: 3, width: 42, height: 24, radius: 18 },
  large: { thumb: SWITCHER_SIZES.large, padding: 4, width: 56, height: 32, radius: 24 },
};

export function createCurrentTraits(type: Theme): ThemeTraits {
  const shadows = type === Theme.Dark ? darkShadows : lightShadows;
  return {
    textLineHeight: 1.5,
    primaryButtonTextColor: 'fontLightInversed',
    segmentHoverFill: 'interactiveSecondaryHover',
    segmentShadow: { regular: shadows.SoftSmall, vivid: shadows.SoftSmall },
    secondaryBorderedFill: 'transparent',
    switchSizes: currentSwitchSizes,
    switchDisabled: {
      on: {
        track: { role: 'interactivePrimary', opacity: 0.48 },
        thumb: { role: 'interactiveNeutral', opacity: 0.64 },
      },
      off: { track: { role: 'interactiveDisabled' }, thumb: { role: 'interactiveNeutral', opacity: 0.48 } },
    },
    switchThumbShadow: shadows.SoftSmall,
    selectListBordered: false,
    selectListOwnWidth: true,
    modalFill: 'backgroundTertiary',
    modalShadow: shadows.SoftLarge,
    tooltipShadow: { info: shadows.HardMedium, status: shadows.SoftMedium, untyped: shadows.HardMedium },
    toast: { rich: true, duration: 5000, width: undefined, margin: [0], successIcon: 'RadioActive1' },
    richTabs: true,
    pagination: { cell: 40, font: 16, hasSeparateCounter: false },
    clippedPillFlag: true,
  };
}

export function createOlderTraits(type: Theme): ThemeTraits {
  const isDark = type === Theme.Dark;
  const segment = { color: '#0b1014', offsetX: 0, offsetY: 4, radius: 8, elevation: 4 };
  const tooltip = { color: Color.greyBlue999, offsetX: 0, offsetY: 6, radius: 24, elevation: 4 };
  const statusTooltip = { ...tooltip, opacity: isDark ? 0.48 : 0.1 };
  const switchSize = { thumb: SWITCHER_SIZE, padding: 2, width: 44, height: 24, radius: 14 };
  const switchDisabled = { track: { role: 'interactiveSecondary' }, thumb: { role: 'interactiveSecondary' } } as const;
  return {
    textLineHeight: undefined,
    primaryButtonTextColor: 'fontDark',
    segmentHoverFill: 'interactiveTertiaryHover',
    segmentShadow: { regular: { ...segment, opacity: 0.18 }, vivid: { ...segment, opacity: 0.12 } },
    secondaryBorderedFill: 'fieldSecondary',
    switchSizes: { medium: switchSize, large: switchSize },
    switchDisabled: { on: switchDisabled, off: switchDisabled },
    switchThumbShadow: undefined,
    selectListBordered: true,
    selectListOwnWidth: false,
    modalFill: 'backgroundPrimary',
    modalShadow: undefined,
    tooltipShadow: {
      info: { ...tooltip, opacity: isDark ? 0.6 : 0.24 },
      status: statusTooltip,
      untyped: statusTooltip,
    },
    toast: { rich: false, duration: undefined, width: 300, margin: [2], successIcon: 'RadioActive' },
    richTabs: false,
    pagination: { cell: 22, font: 10, hasSeparateCounter: true },
    clippedPillFlag: false,
  };
}
