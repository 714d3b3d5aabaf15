/*
 * Types the `theme` in style templates as `ThemeDefinition` and re-exports `styled` and `css`.
 */
import { type ThemeDefinition } from './themes';

declare module 'styled-components/native' {
  export interface DefaultTheme extends ThemeDefinition {}
}

export { css, default as styled } from 'styled-components/native';
