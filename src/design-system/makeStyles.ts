import { useMemo } from 'react';
import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { type ThemeDefinition } from './foundations/theme/themes';
import { useTheme } from './foundations/theme/useTheme';

type StyleSheetDefinition<Sheet> = { [name in keyof Sheet]: ViewStyle | TextStyle | ImageStyle };
type OptionalArgument<Properties> = undefined extends Properties ? [properties?: Properties] : [properties: Properties];

/**
 * Makes the accessor of a component's styles. A definition that is a function gets the theme and what the component
 * passes; it runs anew only when one of the two is another object.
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
    // The compiler doesn't reach functions made by a function.
    return useMemo(() => StyleSheet.create(definition(theme, properties as Properties)), [theme, properties]);
  };
}
