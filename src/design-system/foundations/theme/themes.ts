/*
 * Assembles the complete theme objects that components read through the theme context. There is a
 * dark and a light factory, and each is called with the current and the older palette and traits.
 * The navigation colours and shadows belong to the factory, so both designs share them within a
 * colour scheme.
 */
import { ThemeAnimations } from './animations';
import { Color } from './Color';
import { olderDarkThemePaletteColors, olderLightThemePaletteColors } from './olderPalettes';
import { createThemeColors, darkThemePaletteColors, lightThemePaletteColors, type Palette } from './palettes';
import { darkShadows, lightShadows, type ShadowStyle, type ShadowToken } from './shadows';
import { Theme } from './Theme';
import { createCurrentTraits, createOlderTraits, type ThemeTraits } from './traits';
import { ThemeZone } from './zones';

export interface ThemeDefinition {
  type: Theme;
  colors: Palette;
  /** Theme for the navigation library. */
  navigation: {
    dark: boolean;
    colors: Record<'primary' | 'background' | 'card' | 'text' | 'border', string>;
  };
  animations: typeof ThemeAnimations;
  /**
   * All themes refer to the same `ThemeZone` object, so a changed layout needs a copy of the theme
   * and its zone. Changing the object in place would affect every theme.
   */
  zone: typeof ThemeZone;
  shadows: Record<ShadowToken, ShadowStyle>;
  traits: ThemeTraits;
}

const createDarkTheme = (palette: Palette, traits: ThemeTraits): ThemeDefinition => ({
  type: Theme.Dark,
  colors: createThemeColors(palette),
  navigation: {
    dark: true,
    colors: {
      primary: Color.white,
      background: Color.greyBlue900,
      card: Color.greyBlue900,
      text: Color.white,
      border: Color.greyBlue700,
    },
  },
  animations: ThemeAnimations,
  zone: ThemeZone,
  shadows: darkShadows,
  traits,
});

const createLightTheme = (palette: Palette, traits: ThemeTraits): ThemeDefinition => ({
  type: Theme.Light,
  colors: createThemeColors(palette),
  navigation: {
    dark: false,
    colors: {
      primary: Color.richBlack,
      background: Color.white,
      card: Color.white,
      text: Color.richBlack,
      border: Color.greyBlue200,
    },
  },
  animations: ThemeAnimations,
  zone: ThemeZone,
  shadows: lightShadows,
  traits,
});

export const DarkTheme = createDarkTheme(darkThemePaletteColors, createCurrentTraits(Theme.Dark));
export const LightTheme = createLightTheme(lightThemePaletteColors, createCurrentTraits(Theme.Light));
/**
 * The traits need the same `Theme` as the factory, and the compiler doesn't check this. With
 * `Theme.Light` here, the info tooltip's shadow would have opacity 0.24 instead of 0.6.
 */
export const OlderDarkTheme = createDarkTheme(olderDarkThemePaletteColors, createOlderTraits(Theme.Dark));
export const OlderLightTheme = createLightTheme(olderLightThemePaletteColors, createOlderTraits(Theme.Light));
