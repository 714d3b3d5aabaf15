import { useTheme } from './useTheme';

/**
 * Scales the maximum height for text with the system font size. If characters are twice as large, lines are twice as
 * high, and there are twice as many of them.
 */
export function useScaledTextHeight(height: number): number {
  return height * Math.max(1, useTheme().zone.fontScale) ** 2;
}
