import { useTheme } from './useTheme';

/**
 * The most height for texts that need `height` with letters of the usual size: letters twice as large are higher, and
 * make twice as many lines.
 */
export function useScaledTextHeight(height: number): number {
  return height * Math.max(1, useTheme().zone.letters) ** 2;
}
