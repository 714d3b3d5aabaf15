/*
 * Checks that text is readable in each of the four themes. Every text role is paired with the
 * stacks of backgrounds on which it appears; the layers are blended to opaque colours, and the
 * contrast ratio follows from their luminance. Pairs below the required ratio are collected and
 * compared with an empty list, so a single failure names all of them.
 */
import { type ColorRole, type Palette } from './palettes';
import { DarkTheme, LightTheme, OlderDarkTheme, OlderLightTheme } from './themes';

type Rgb = [number, number, number];
/**
 * Channels range from 0 to 255, opacity from 0 to 1.
 */
type ColorLayer = { color: Rgb; opacity: number };

function parseColorLayer(color: string): ColorLayer {
  // Matches only this notation, with a space after each comma. Apart from `transparent`, anything
  // else is read as a hex colour.
  const translucent = /^rgba\((\d+), (\d+), (\d+), ([\d.]+)\)$/.exec(color);
  if (translucent) {
    const [r = 0, g = 0, b = 0, opacity = 1] = translucent.slice(1).map(Number);
    return { color: [r, g, b], opacity };
  }
  // With an opacity of 0, blending leaves the layers below unchanged.
  if (color === 'transparent') return { color: [0, 0, 0], opacity: 0 };
  // Needs six hex digits. For example, `#ff8000` becomes 255, 128 and 0 through the shifts and
  // masks.
  const value = parseInt(color.slice(1), 16);
  return { color: [value >> 16, (value >> 8) & 255, value & 255], opacity: 1 };
}

/** Returns the visible colour for stacked layers, starting with the lowest one. */
const blendColors = (palette: Palette, roles: ColorRole[]) =>
  roles
    .map((role) => parseColorLayer(palette[role]))
    .reduce<Rgb>(
      (below, { color, opacity }) => {
        // White with an opacity of 0.1 on black gives 255 × 0.1 + 0 × 0.9 = 25.5. Results aren't
        // rounded.
        const mix = (channel: 0 | 1 | 2) => color[channel] * opacity + below[channel] * (1 - opacity);
        return [mix(0), mix(1), mix(2)];
      },
      [0, 0, 0],
    );

/**
 * Relative luminance as defined by WCAG, from 0 for black to 1 for white. The channels have to be
 * made linear before they are weighted.
 */
function getLuminance(rgb: Rgb) {
  const [r = 0, g = 0, b = 0] = rgb.map((channel) => {
    const share = channel / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

function getContrast(palette: Palette, textRole: ColorRole, backgroundRoles: ColorRole[]) {
  // The text is blended as the top layer, because its colour can be translucent as well. Sorting
  // puts the lighter one first, whether the text is light on dark or the reverse.
  const [light = 0, dark = 0] = [
    getLuminance(blendColors(palette, backgroundRoles)),
    getLuminance(blendColors(palette, [...backgroundRoles, textRole])),
  ].sort((a, b) => b - a);
  // Ranges from 1 for equal colours to 21 for black on white: 1.05 / 0.05.
  return (light + 0.05) / (dark + 0.05);
}

/**
 * The names also select the entry in `lowContrastExceptions`, so each theme needs one there, even
 * if it is empty.
 */
const themes = { dark: DarkTheme, light: LightTheme, 'older dark': OlderDarkTheme, 'older light': OlderLightTheme };

const surfaces = ['background', 'backgroundPrimary', 'backgroundSecondary', 'backgroundTertiary'] as const;
/**
 * Creates one stack for each background, lowest layer first: `fieldPrimary` with `page` below
 * becomes `backgroundPrimary`, `fieldPrimary`.
 */
const createBackgrounds = (backgrounds: readonly ColorRole[], below: ColorRole[] = []) =>
  backgrounds.map((backgroundRoles) => [...below, backgroundRoles]);
const page: ColorRole[] = ['backgroundPrimary'];

/**
 * Text colours and the backgrounds on which they are used. Translucent backgrounds are placed on the page background.
 */
const textBackgroundPairs: [textRole: ColorRole, backgrounds: ColorRole[][]][] = [
  ['fontPrimary', createBackgrounds(surfaces)],
  [
    'fontPrimary',
    createBackgrounds(['fieldPrimary', 'fieldSecondary', 'interactiveSecondary', 'interactiveTertiary'], page),
  ],
  ['fontPrimary', createBackgrounds(['backgroundInfo', 'backgroundSuccess', 'backgroundError', 'backgroundAlert'])],
  ['fontSecondary', createBackgrounds(surfaces)],
  ['fontSecondary', createBackgrounds(['fieldPrimary', 'interactiveTertiary'], page)],
  ['fontTertiary', createBackgrounds(surfaces)],
  ['fontSuccess', createBackgrounds([...surfaces, 'backgroundSuccess'])],
  ['fontAlert', createBackgrounds([...surfaces, 'backgroundAlert'])],
  ['fontError', createBackgrounds([...surfaces, 'backgroundError'])],
  ['fontError', createBackgrounds(['fieldPrimary'], page)],
  ['interactivePrimary', createBackgrounds(surfaces)],
  [
    'fontDark',
    createBackgrounds(['interactiveSuccess', 'interactiveSuccessHover', 'interactiveError', 'interactiveErrorHover']),
  ],
  ['fontDark', createBackgrounds(['interactiveLight', 'interactiveAlert', 'colorTrue', 'fontError'])],
  ['fontInfoOnSupport', createBackgrounds(['backgroundInfoSupport'])],
  ['fontSuccessOnSupport', createBackgrounds(['backgroundSuccessSupport'])],
  ['fontErrorOnSupport', createBackgrounds(['backgroundErrorSupport'])],
  ['fontAlertOnSupport', createBackgrounds(['backgroundAlertSupport'])],
  ['fontNeutral', createBackgrounds(['backgroundNeutral'])],
  ['fontLight', createBackgrounds(['backgroundDark'])],
  ['interactiveNeutral', createBackgrounds(['backgroundDark'])],
];

/**
 * Exceptions that need a contrast of only 3:1. Both themes share the colour scale, so a darker shade would be easier to
 * read in one theme and harder in the other. The tertiary text in one theme has the same shade as the secondary text in
 * the other.
 */
const lowContrastExceptions: Record<string, string[]> = {
  dark: ['fontTertiary', 'interactiveNeutral'],
  light: ['fontTertiary', 'fontError'],
  'older dark': ['fontTertiary', 'interactiveNeutral', 'fontSecondary on backgroundPrimary + interactiveTertiary'],
  'older light': [
    'fontTertiary',
    'fontError',
    'interactivePrimary',
    'interactiveNeutral',
    'fontInfoOnSupport',
    'fontDark on interactivePrimaryHover',
  ],
};

test.each(Object.entries(themes))('text has sufficient contrast in the %s theme', (name, { colors, traits }) => {
  // The text colour of primary buttons is a trait of the theme, so this pair can't be in the
  // shared table.
  const buttonTextPair: (typeof textBackgroundPairs)[number] = [
    traits.primaryButtonTextColor,
    createBackgrounds(['interactivePrimary', 'interactivePrimaryHover']),
  ];
  const unreadablePairs = [...textBackgroundPairs, buttonTextPair].flatMap(([textRole, backgrounds]) =>
    backgrounds
      .map((backgroundRoles) => ({
        pair: `${textRole} on ${backgroundRoles.join(' + ')}`,
        contrast: getContrast(colors, textRole, backgroundRoles),
      }))
      .filter(({ pair, contrast: ratio }) => {
        // An exception that is only a role applies on all its backgrounds. One in the form `role
        // on background` applies to that pair alone and has to match the text of `pair` exactly,
        // including the ` + ` between layers.
        const isException = lowContrastExceptions[name]!.some(
          (exception) => exception === textRole || exception === pair,
        );
        // A ratio of exactly 3 or 4.5 passes.
        return ratio < (isException ? 3 : 4.5);
      }),
  );
  // Comparing the list instead of its length makes the failure message show each pair with its
  // contrast.
  expect(unreadablePairs).toEqual([]);
});
