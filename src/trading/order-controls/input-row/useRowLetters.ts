import { useTheme } from '~/design-system';

/** Below this width a label and a price have no room side by side in large letters. */
const ROOM_FOR_LARGE = 360;

/** How much larger than usual a row's label and the text in its field are written. */
export function useRowLetters(): number {
  const { layout, letters } = useTheme().zone;
  return layout.width < ROOM_FOR_LARGE ? 1 : Math.max(letters, 1);
}
