import { useState, type ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ThemeContext } from 'styled-components/native';
import { Theme } from './Theme';
import { DarkTheme, LightTheme, OlderDarkTheme, OlderLightTheme, type ThemeDefinition } from './themes';
import { ThemeBaseContext, useThemeBase } from './useTheme';
import { useWindowSize } from './useWindowSize';
import { ThemeZone, type LayoutSize } from './zones';

export interface ThemeProviderProps {
  theme: Theme;
  children?: ReactNode;
}

/** Makes the dark or the light theme the current one of its subtree. */
export function ThemeProvider({ theme, children }: ThemeProviderProps) {
  return (
    <DefinitionProvider definition={theme === Theme.Light ? LightTheme : DarkTheme}>{children}</DefinitionProvider>
  );
}

/** The same with the palettes and traits of the native detail screens. */
export function OlderThemeProvider({ theme, children }: ThemeProviderProps) {
  const definition = theme === Theme.Light ? OlderLightTheme : OlderDarkTheme;
  return <DefinitionProvider definition={definition}>{children}</DefinitionProvider>;
}

interface ZoneProviderProps {
  /** The area is as high as its content, so only its width counts. */
  isStrip?: boolean;
  children?: ReactNode;
}

/** Keeps the theme's `zone.layout` at the size of the area it fills instead of the window's. */
export function ZoneProvider({ isStrip = false, children }: ZoneProviderProps) {
  const definition = useThemeBase();
  const windowSize = useWindowSize();
  const [measured, setMeasured] = useState<LayoutSize>();
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setMeasured((known) => (isStrip && known?.width === layout.width ? known : layout));
  const { width, height } = measured ?? windowSize;
  return (
    <View style={!isStrip && styles.area} onLayout={measure}>
      <LayoutProvider definition={definition} layout={{ width, height: isStrip ? windowSize.height : height }}>
        {children}
      </LayoutProvider>
    </View>
  );
}

function DefinitionProvider({ definition, children }: { definition: ThemeDefinition; children: ReactNode }) {
  return (
    <ThemeBaseContext value={definition}>
      <LayoutProvider definition={definition} layout={useWindowSize()}>
        {children}
      </LayoutProvider>
    </ThemeBaseContext>
  );
}

interface LayoutProviderProps {
  definition: ThemeDefinition;
  layout: LayoutSize;
  children: ReactNode;
}

function LayoutProvider({ definition, layout: { width, height }, children }: LayoutProviderProps) {
  const { fontScale: letters } = useWindowDimensions();
  const theme = { ...definition, zone: { ...ThemeZone, layout: { width, height }, letters } };
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

const styles = StyleSheet.create({ area: { flex: 1 } });
