import { GridBasis } from '../../foundations/theme/grid';
import { hexToRgba } from '../../foundations/theme/hexToRgba';
import { type ColorRole } from '../../foundations/theme/palettes';
import { type ThemeDefinition } from '../../foundations/theme/themes';
import { ButtonSize, ButtonType } from './enumerations';

interface ButtonTone {
  fill: ColorRole;
  fillHighlighted: ColorRole;
  /** Opacity of `fillHighlighted`. If omitted, the colour is used unchanged. */
  highlightOpacity?: string;
  /** Defaults to the theme's text colour for primary buttons. */
  title?: ColorRole;
  titleHighlighted?: ColorRole;
  icon?: ColorRole;
  iconHighlighted?: ColorRole;
  border?: ColorRole;
  borderHighlighted?: ColorRole;
  borderDisabled?: ColorRole;
  isTransparentWhenDisabled?: boolean;
}

const outlinedTone: ButtonTone = {
  fill: 'transparent',
  fillHighlighted: 'interactivePrimaryHover',
  highlightOpacity: '0.08',
  title: 'interactivePrimary',
  titleHighlighted: 'interactivePrimaryHover',
  icon: 'interactivePrimary',
  iconHighlighted: 'interactivePrimaryHover',
  isTransparentWhenDisabled: true,
};

const plainTone: ButtonTone = {
  fill: 'transparent',
  fillHighlighted: 'interactiveTertiaryHover',
  title: 'fontPrimary',
  icon: 'iconPrimary',
  isTransparentWhenDisabled: true,
};

const tones: Record<ButtonType, ButtonTone> = {
  [ButtonType.Primary]: {
    fill: 'interactivePrimary',
    fillHighlighted: 'interactivePrimaryHover',
  },
  [ButtonType.Secondary]: {
    ...outlinedTone,
    border: 'interactivePrimary',
    borderHighlighted: 'interactivePrimaryHover',
    borderDisabled: 'interactiveDisabled',
  },
  [ButtonType.Tertiary]: outlinedTone,
  [ButtonType.Transparent]: plainTone,
  [ButtonType.Buy]: {
    fill: 'interactiveSuccess',
    fillHighlighted: 'interactiveSuccessHover',
    title: 'fontDark',
    icon: 'iconDark',
  },
  [ButtonType.Sell]: {
    fill: 'interactiveError',
    fillHighlighted: 'interactiveErrorHover',
    title: 'fontDark',
    icon: 'iconDark',
  },
  [ButtonType.Bordered]: { ...plainTone, border: 'interactiveSecondary' },
  [ButtonType.BorderedFilled]: {
    fill: 'interactiveSecondary',
    fillHighlighted: 'interactiveSecondaryHover',
    title: 'fontPrimary',
    icon: 'iconPrimary',
  },
};

export interface ButtonState {
  type?: ButtonType;
  isDisabled: boolean;
  isLoading: boolean;
  isHighlighted: boolean;
  backgroundColor?: string;
  borderColor?: string;
  iconColor?: string;
}

export function getButtonColors({ colors, traits }: ThemeDefinition, state: ButtonState) {
  const { type = ButtonType.Primary, isDisabled, isLoading, isHighlighted } = state;
  const tone = tones[type] ?? tones[ButtonType.Primary];
  const isIdle = isDisabled || isLoading;
  const role = (resting: ColorRole = traits.primaryButtonTextColor, highlighted: ColorRole = resting) =>
    colors[isHighlighted ? highlighted : resting];

  const fill = () => {
    if (isLoading) return colors.interactiveDisabled;
    if (isDisabled) return tone.isTransparentWhenDisabled ? colors.transparent : colors.interactiveDisabled;
    if (state.backgroundColor) return state.backgroundColor;
    if (isHighlighted && tone.highlightOpacity) return hexToRgba(colors[tone.fillHighlighted], tone.highlightOpacity);
    return role(tone.fill, tone.fillHighlighted);
  };
  const border = () => {
    if (isLoading) return colors.transparent;
    if (state.borderColor) return isDisabled ? colors.interactiveDisabled : state.borderColor;
    if (!tone.border) return colors.transparent;
    return isDisabled ? colors[tone.borderDisabled ?? tone.border] : role(tone.border, tone.borderHighlighted);
  };
  return {
    fill: fill(),
    border: border(),
    title: isIdle ? colors.fontDisabled : role(tone.title, tone.titleHighlighted),
    icon: state.iconColor || (isIdle ? colors.iconDisabled : role(tone.icon, tone.iconHighlighted)),
  };
}

interface ButtonMetrics {
  height: number;
  fontSize: number;
  iconSize: number;
  radius: number;
  /** Space between the icon and the title. */
  gap: number;
  padding: number;
  paddingAtIcon: number;
}

const metricsBySize: Record<ButtonSize, ButtonMetrics> = {
  [ButtonSize.Small]: { height: 4, fontSize: 12, iconSize: 20, radius: 3, gap: 0.5, padding: 2, paddingAtIcon: 1.5 },
  [ButtonSize.Medium]: { height: 5, fontSize: 14, iconSize: 24, radius: 4, gap: 1, padding: 2, paddingAtIcon: 1.5 },
  [ButtonSize.Large]: { height: 6, fontSize: 16, iconSize: 24, radius: 4, gap: 1, padding: 3, paddingAtIcon: 2 },
  [ButtonSize.XLarge]: { height: 7, fontSize: 20, iconSize: 32, radius: 4, gap: 1, padding: 3, paddingAtIcon: 2 },
};

/** Metrics for buttons without a `size`: the same as large, but with medium height. */
const defaultMetrics: ButtonMetrics = {
  ...metricsBySize[ButtonSize.Large],
  height: metricsBySize[ButtonSize.Medium].height,
};

/** Returns a button's dimensions, in pixels. */
export function getButtonMetrics(size: ButtonSize | undefined): ButtonMetrics {
  const { height, gap, padding, paddingAtIcon, ...rest } = (size && metricsBySize[size]) ?? defaultMetrics;
  return {
    ...rest,
    height: height * GridBasis,
    gap: gap * GridBasis,
    padding: padding * GridBasis,
    paddingAtIcon: paddingAtIcon * GridBasis,
  };
}
