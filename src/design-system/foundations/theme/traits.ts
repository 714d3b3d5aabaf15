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

/** A colour role, at an opacity of its own if one is given. */
export interface Tint {
  role: ColorRole;
  opacity?: number;
}

export type SwitchTints = Record<'track' | 'thumb', Tint>;

/**
 * What the older build (the native detail screens) does otherwise. Components read these few points from the theme
 * and have no other knowledge of the builds.
 */
export interface ThemeTraits {
  /** Multiplier of the font size where a text asks for no line height; none leaves it to the platform. */
  textLineHeight: number | undefined;
  /** Title and icon on the fill of a primary button: the older light theme's is too light for white. */
  primaryButtonTextColor: ColorRole;
  segmentHoverFill: ColorRole;
  segmentShadow: { regular: ShadowStyle; vivid: ShadowStyle };
  /** Fill of fields of the secondary bordered variant. */
  secondaryBorderedFill: ColorRole;
  switchSizes: { medium: SwitchMetrics; large: SwitchMetrics };
  switchDisabled: Record<'on' | 'off', SwitchTints>;
  switchThumbShadow: ShadowStyle | undefined;
  /** Whether the lists of the bordered select variants have a border. */
  selectListBordered: boolean;
  /** Whether a select list follows `dropdownWidth`; otherwise it is as wide as its anchor. */
  selectListOwnWidth: boolean;
  modalFill: ColorRole;
  modalShadow: ShadowStyle | undefined;
  tooltipShadow: Record<'info' | 'status' | 'untyped', ShadowStyle>;
  toast: {
    /** Fade, time bar, pause while hovered, action and small view. */
    rich: boolean;
    /** Milliseconds until a toast closes when it names no time. */
    duration: number | undefined;
    width: number | undefined;
    margin: number[];
    successIcon: 'RadioActive' | 'RadioActive1';
  };
  /** Tabs with states, hover, equal widths when stretched and room kept for the more button. */
  richTabs: boolean;
  pagination: { cell: number; font: number; hasSeparateCounter: boolean };
  clippedPillFlag: boolean;
}

/** The thumb of a switch, in pixels. */
export const SWITCHER_SIZES = { medium: 18, large: 24 };
/** The same in the older build, which has one size. */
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
