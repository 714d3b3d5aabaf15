/** Font sizes in pixels. */
export enum TextSize {
  /**
   * The values are strings, so `Text` converts them with `Number` before calculating line heights.
   */
  size10 = '10',
  size11 = '11',
  size12 = '12',
  size13 = '13',
  size14 = '14',
  size15 = '15',
  size16 = '16',
  size18 = '18',
  size20 = '20',
  size21 = '21',
  size24 = '24',
  size28 = '28',
  size32 = '32',
  size36 = '36',
  size40 = '40',
  size44 = '44',
}

/** Text colours. The values are only identifiers, which `Text` maps to colour roles. */
export enum TextVariant {
  /**
   * Values have to be unique, because they are the keys of `variantColors` in `Text`. They don't
   * have to match the colour role: `Info` has the value `borderTertiary`, but is drawn in
   * `interactivePrimary`.
   */
  Primary = 'fontPrimary',
  Secondary = 'fontSecondary',
  Tertiary = 'fontTertiary',
  Quaternary = 'fontQuaternary',
  Error = 'backgroundError',
  ErrorOnSupport = 'fontErrorOnSupport',
  Success = 'colorTrue',
  SuccessOnSupport = 'fontSuccessOnSupport',
  Alert = 'backgroundAlert',
  AlertOnSupport = 'fontAlertOnSupport',
  Info = 'borderTertiary',
  InfoOnSupport = 'fontInfoOnSupport',
  Light = 'fontLight',
  LightInversed = 'fontLightInversed',
  Dark = 'fontDark',
  DarkInversed = 'fontDarkInversed',
  /**
   * Has no fixed role: `textColor` chooses `fontLight` in the light theme and `fontDark`
   * otherwise.
   */
  Inversed = 'backgroundPrimary',
  Disabled = 'fontDisabled',
  Neutral = 'fontNeutral',
  OnboardingPrimary = 'fontOnboardingPrimary',
  InteractiveAlert = 'interactiveAlert',
  TabSelectedPrimary = 'fontTabSelectedPrimary',
  TabUnselectedPrimary = 'fontTabUnselectedPrimary',
}

/**
 * Takes out the six variants that the native detail screens lack; the rest keeps the other 17. A
 * variant added to `TextVariant` therefore ends up in `OlderTextVariant` too, unless it is listed
 * here.
 */
const {
  AlertOnSupport: _alertOnSupport,
  DarkInversed: _darkInversed,
  Neutral: _neutral,
  InteractiveAlert: _interactiveAlert,
  TabSelectedPrimary: _tabSelectedPrimary,
  TabUnselectedPrimary: _tabUnselectedPrimary,
  ...olderTextVariant
} = TextVariant;

/** Variants available in the native detail screens. */
export const OlderTextVariant = olderTextVariant;
/**
 * Union of the remaining values, under the same name as the object, so that it can be used like an
 * enum.
 */
export type OlderTextVariant = (typeof OlderTextVariant)[keyof typeof OlderTextVariant];

export enum TextWeight {
  Light = '300',
  Regular = '400',
  Medium = '500',
  SemiBold = '600',
  Bold = '700',
}

export enum TextAlign {
  Left = 'left',
  Right = 'right',
  Center = 'center',
  Justify = 'justify',
}

export enum TextTransform {
  None = 'none',
  Uppercase = 'uppercase',
  Lowercase = 'lowercase',
  Capitalize = 'capitalize',
}

export enum TextDecorator {
  None = 'none',
  Underline = 'underline',
  LineThrough = 'line-through',
}

/** Line heights as multiples of the font size: 1.3, 1.5 and 1.7. */
export enum TextLineHeight {
  /**
   * These values are the keys of `lineHeights` in `Text`, so a new one needs a multiple there.
   */
  Tight = 'tight',
  Normal = 'normal',
  Relaxed = 'relaxed',
}
