import { createContext, useContext } from 'react';
import { ThemeContext } from 'styled-components/native';
import { DarkTheme, type ThemeDefinition } from './themes';

/** Theme without the live layout size, so that texts aren't re-rendered when the size of the window changes. */
export const ThemeWithoutLayoutContext = createContext<ThemeDefinition>(DarkTheme);

export const useThemeWithoutLayout = (): ThemeDefinition => useContext(ThemeWithoutLayoutContext);

export const useTheme = (): ThemeDefinition => useContext(ThemeContext) ?? DarkTheme;
