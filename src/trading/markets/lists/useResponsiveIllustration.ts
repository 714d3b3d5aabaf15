import { type IllustrationName, useTheme } from '~/design-system';

/** What a header, the tabs, some lines of text and a button need of a window's height. */
const OTHER_CONTENT_HEIGHT = 460;
/** Any smaller, nothing could be made out. */
const MIN_ILLUSTRATION_HEIGHT = 60;

/** The picture above a message: in a low window it makes room for the words and the button. */
export function useResponsiveIllustration(illustrationName: IllustrationName, width: number, height: number) {
  const availableHeight = useTheme().zone.layout.height - OTHER_CONTENT_HEIGHT;
  if (availableHeight < MIN_ILLUSTRATION_HEIGHT) return {};
  const illustrationHeight = Math.min(height, availableHeight);
  return { illustrationName, illustrationWidth: (width * illustrationHeight) / height, illustrationHeight };
}
