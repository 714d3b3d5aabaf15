import { type ColorRole, type Palette } from './palettes';
import { DarkTheme, LightTheme, OlderDarkTheme, OlderLightTheme } from './themes';

type Rgb = [number, number, number];
type ColorLayer = { color: Rgb; opacity: number };

function parseColorLayer(color: string): ColorLayer {
  const translucent = /^rgba\((\d+), (\d+), (\d+), ([\d.]+)\)$/.exec(color);
  if (translucent) {
    const [r = 0, g = 0, b = 0, opacity = 1] = translucent.slice(1).map(Number);
    return { color: [r, g, b], opacity };
  }
  if (color === 'transparent') return { color: [0, 0, 0], opacity: 0 };
  const value = parseInt(color.slice(1), 16);
  return { color: [value >> 16, (value >> 8) & 255, value & 255], opacity: 1 };
}

/** The colour that is seen where the roles lie on each other, the lowest first. */
const blendColors = (palette: Palette, roles: ColorRole[]) =>
  roles
    .map((role) => parseColorLayer(palette[role]))
    .reduce<Rgb>(
      (below, { color, opacity }) => {
        const mix = (channel: 0 | 1 | 2) => color[channel] * opacity + below[channel] * (1 - opacity);
        return [mix(0), mix(1), mix(2)];
      },
      [0, 0, 0],
    );

function getLuminance(rgb: Rgb) {
  const [r = 0, g = 0, b = 0] = rgb.map((channel) => {
    const share = channel / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

function getContrast(palette: Palette, ink: ColorRole, ground: ColorRole[]) {
  const [light = 0, dark = 0] = [
    getLuminance(blendColors(palette, ground)),
    getLuminance(blendColors(palette, [...ground, ink])),
  ].sort((a, b) => b - a);
  return (light + 0.05) / (dark + 0.05);
}

const themes = { dark: DarkTheme, light: LightTheme, 'older dark': OlderDarkTheme, 'older light': OlderLightTheme };

const surfaces = ['background', 'backgroundPrimary', 'backgroundSecondary', 'backgroundTertiary'] as const;
const on = (grounds: readonly ColorRole[], below: ColorRole[] = []) => grounds.map((ground) => [...below, ground]);
const page: ColorRole[] = ['backgroundPrimary'];

/** Which texts stand on which grounds; a translucent ground lies on the page. */
const textBackgroundPairs: [ink: ColorRole, grounds: ColorRole[][]][] = [
  ['fontPrimary', on(surfaces)],
  ['fontPrimary', on(['fieldPrimary', 'fieldSecondary', 'interactiveSecondary', 'interactiveTertiary'], page)],
  ['fontPrimary', on(['backgroundInfo', 'backgroundSuccess', 'backgroundError', 'backgroundAlert'])],
  ['fontSecondary', on(surfaces)],
  ['fontSecondary', on(['fieldPrimary', 'interactiveTertiary'], page)],
  ['fontTertiary', on(surfaces)],
  ['fontSuccess', on([...surfaces, 'backgroundSuccess'])],
  ['fontAlert', on([...surfaces, 'backgroundAlert'])],
  ['fontError', on([...surfaces, 'backgroundError'])],
  ['fontError', on(['fieldPrimary'], page)],
  ['interactivePrimary', on(surfaces)],
  ['fontDark', on(['interactiveSuccess', 'interactiveSuccessHover', 'interactiveError', 'interactiveErrorHover'])],
  ['fontDark', on(['interactiveLight', 'interactiveAlert', 'colorTrue', 'fontError'])],
  ['fontInfoOnSupport', on(['backgroundInfoSupport'])],
  ['fontSuccessOnSupport', on(['backgroundSuccessSupport'])],
  ['fontErrorOnSupport', on(['backgroundErrorSupport'])],
  ['fontAlertOnSupport', on(['backgroundAlertSupport'])],
  ['fontNeutral', on(['backgroundNeutral'])],
  ['fontLight', on(['backgroundDark'])],
  ['interactiveNeutral', on(['backgroundDark'])],
];

/**
 * Exceptions, which need 3:1. Both themes share the scale, and the darker a shade is, the better it can be read in one and
 * the worse in the other. So a theme's tertiary texts have the shade of the other one's secondary texts.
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

test.each(Object.entries(themes))('texts can be read in the %s theme', (name, { colors, traits }) => {
  const onButton: (typeof textBackgroundPairs)[number] = [
    traits.primaryButtonTextColor,
    on(['interactivePrimary', 'interactivePrimaryHover']),
  ];
  const faint = [...textBackgroundPairs, onButton].flatMap(([ink, grounds]) =>
    grounds
      .map((ground) => ({ pair: `${ink} on ${ground.join(' + ')}`, contrast: getContrast(colors, ink, ground) }))
      .filter(({ pair, contrast: found }) => {
        const isException = lowContrastExceptions[name]!.some((one) => one === ink || one === pair);
        return found < (isException ? 3 : 4.5);
      }),
  );
  expect(faint).toEqual([]);
});
