/*
 * Translates the app's palette into the colours that the chart page uses, by looking up the
 * design-system role of each chart colour. `Object.fromEntries` loses the key names, hence the
 * cast to `ChartTheme`.
 */
import { type ColorRole } from '~/design-system';

/** Theme colour role for each of the chart page's colours. */
const chartColorRoles = {
  background: 'backgroundPrimary',
  text: 'fontPrimary',
  faintText: 'fontSecondary',
  grid: 'borderSecondary',
  rise: 'interactiveSuccess',
  fall: 'interactiveError',
  accent: 'interactivePrimary',
  accentText: 'fontLightInversed',
  button: 'backgroundSecondary',
} satisfies Record<string, ColorRole>;

export type ChartTheme = Record<keyof typeof chartColorRoles, string>;

export const chartThemeFromPembloPalette = (colors: Record<ColorRole, string>): ChartTheme =>
  Object.fromEntries(Object.entries(chartColorRoles).map(([name, role]) => [name, colors[role]])) as ChartTheme;
