import { createContext, useContext } from 'react';
import { ThemeContext } from 'styled-components/native';
import { DarkTheme, type ThemeDefinition } from './themes';

/** The theme without the live layout size, so that a text isn't drawn anew when the window changes its size. */
export const ThemeWithoutLayoutContext = createContext<ThemeDefinition>(DarkTheme);

export const useThemeWithoutLayout = (): ThemeDefinition => useContext(ThemeWithoutLayoutContext);

export const useTheme = (): ThemeDefinition => useContext(ThemeContext) ?? DarkTheme;
