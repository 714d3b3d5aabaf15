import { createContext, useContext } from 'react';
import { ThemeContext } from 'styled-components/native';
import { DarkTheme, type ThemeDefinition } from './themes';

/** Theme without the current layout size, so that text isn't re-rendered when the window is resized. */
export const ThemeWithoutLayoutContext = createContext<ThemeDefinition>(DarkTheme);

export const useThemeWithoutLayout = (): ThemeDefinition => useContext(ThemeWithoutLayoutContext);

export const useTheme = (): ThemeDefinition => useContext(ThemeContext) ?? DarkTheme;
