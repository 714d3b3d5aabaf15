/*
 * Provides the theme in two forms: the plain definition, and a copy for styled-components that
 * also contains the layout size and font scale. `ThemeProvider` and `OlderThemeProvider` choose a
 * definition and start with the window size as layout. Further down, a `ZoneProvider` takes the
 * same definition and replaces only the layout with its own measured size, so it has to be inside
 * one of them.
 */
import { useState, type ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ThemeContext } from 'styled-components/native';
import { Theme } from './Theme';
import { DarkTheme, LightTheme, OlderDarkTheme, OlderLightTheme, type ThemeDefinition } from './themes';
import { ThemeWithoutLayoutContext, useThemeWithoutLayout } from './useTheme';
import { useWindowSize } from './useWindowSize';
import { ThemeZone, type LayoutSize } from './zones';

export interface ThemeProviderProps {
  theme: Theme;
  children?: ReactNode;
}

export function ThemeProvider({ theme, children }: ThemeProviderProps) {
  return (
    <ThemeDefinitionProvider definition={theme === Theme.Light ? LightTheme : DarkTheme}>
      {children}
    </ThemeDefinitionProvider>
  );
}

/** Theme provider for the native detail screens. */
export function OlderThemeProvider({ theme, children }: ThemeProviderProps) {
  const definition = theme === Theme.Light ? OlderLightTheme : OlderDarkTheme;
  return <ThemeDefinitionProvider definition={definition}>{children}</ThemeDefinitionProvider>;
}

interface ZoneProviderProps {
  /**
   * Whether to use the window height instead of the area's height. Set this if the area's height depends on its
   * content.
   */
  ignoreHeight?: boolean;
  children?: ReactNode;
}

/** Sets the theme's `zone.layout` to the size of its own area instead of the window size. */
export function ZoneProvider({ ignoreHeight = false, children }: ZoneProviderProps) {
  const definition = useThemeWithoutLayout();
  const windowSize = useWindowSize();
  const [measured, setMeasured] = useState<LayoutSize>();
  // Returning the current object makes React skip the update. With `ignoreHeight`, content that
  // only grows in height therefore doesn't render everything below again.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setMeasured((current) => (ignoreHeight && current?.width === layout.width ? current : layout));
  // Until the first layout event, the window size stands in for the area, so the first render may
  // use a larger layout than the following ones.
  const { width, height } = measured ?? windowSize;
  return (
    <View style={!ignoreHeight && styles.area} onLayout={measure}>
      <ThemeLayoutProvider
        definition={definition}
        layout={{ width, height: ignoreHeight ? windowSize.height : height }}
      >
        {children}
      </ThemeLayoutProvider>
    </View>
  );
}

/**
 * The outer context receives the definition itself, which stays the same object when the window is
 * resized. Only the inner one changes with the layout.
 */
function ThemeDefinitionProvider({ definition, children }: { definition: ThemeDefinition; children: ReactNode }) {
  return (
    <ThemeWithoutLayoutContext value={definition}>
      <ThemeLayoutProvider definition={definition} layout={useWindowSize()}>
        {children}
      </ThemeLayoutProvider>
    </ThemeWithoutLayoutContext>
  );
}

interface ThemeLayoutProviderProps {
  definition: ThemeDefinition;
  layout: LayoutSize;
  children: ReactNode;
}

function ThemeLayoutProvider({ definition, layout: { width, height }, children }: ThemeLayoutProviderProps) {
  const { fontScale } = useWindowDimensions();
  // Creates a new object at each render, so components that read `ThemeContext` render again too.
  // The spread leaves the shared definition unchanged.
  const theme: ThemeDefinition = { ...definition, zone: { ...ThemeZone, layout: { width, height }, fontScale } };
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

const styles = StyleSheet.create({ area: { flex: 1 } });
