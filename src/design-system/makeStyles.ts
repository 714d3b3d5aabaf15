import { useMemo } from 'react';
import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { type ThemeDefinition } from './foundations/theme/themes';
import { useTheme } from './foundations/theme/useTheme';

type StyleSheetDefinition<Sheet> = { [name in keyof Sheet]: ViewStyle | TextStyle | ImageStyle };
type OptionalArgument<Properties> = undefined extends Properties ? [properties?: Properties] : [properties: Properties];

/**
 * Creates a hook that returns a component's styles. If the definition is a function, it is called with the theme and
 * the component's properties, and called again only if either object changes.
 */
export function makeStyles<Sheet extends StyleSheetDefinition<Sheet>, Properties>(
  definition: Sheet | ((theme: ThemeDefinition, properties: Properties) => Sheet),
): (...properties: OptionalArgument<Properties>) => Sheet {
  if (typeof definition !== 'function') {
    const sheet = StyleSheet.create(definition);
    return () => sheet;
  }
  return function useStyles(properties?: Properties) {
    const theme = useTheme();
    // Memoised manually, because the React Compiler doesn't optimise functions created by other functions.
    return useMemo(() => StyleSheet.create(definition(theme, properties as Properties)), [theme, properties]);
  };
}
