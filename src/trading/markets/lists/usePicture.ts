import { type IllustrationName, useTheme } from '~/design-system';

/** What a header, the tabs, some lines of text and a button need of a window's height. */
const REST = 460;
/** Any smaller, nothing could be made out. */
const LEAST = 60;

/** The picture above a message: in a low window it makes room for the words and the button. */
export function usePicture(illustrationName: IllustrationName, width: number, height: number) {
  const room = useTheme().zone.layout.height - REST;
  if (room < LEAST) return {};
  const illustrationHeight = Math.min(height, room);
  return { illustrationName, illustrationWidth: (width * illustrationHeight) / height, illustrationHeight };
}
