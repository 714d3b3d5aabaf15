import { ThemeZone, useTheme } from '~/design-system';

/**
 * How much larger than usual a row's label and the text in its field are written. On a narrow phone they have no room
 * side by side in large letters.
 */
export function useRowLetters(): number {
  const { layout, letters } = useTheme().zone;
  return layout.width < ThemeZone.narrowestDesign ? 1 : Math.max(letters, 1);
}
