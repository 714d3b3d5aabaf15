import { type IllustrationName, useTheme } from '~/design-system';

/** Height that the header, the tabs, the message and its button need, in pixels. */
const OTHER_CONTENT_HEIGHT = 460;
/** An illustration smaller than this would be unrecognisable, so it is left out. */
const MIN_ILLUSTRATION_HEIGHT = 60;

/**
 * Returns the props for the illustration above a message. In a low window, it shrinks to leave space for the text and
 * the button.
 */
export function useResponsiveIllustration(illustrationName: IllustrationName, width: number, height: number) {
  const availableHeight = useTheme().zone.layout.height - OTHER_CONTENT_HEIGHT;
  if (availableHeight < MIN_ILLUSTRATION_HEIGHT) return {};
  const illustrationHeight = Math.min(height, availableHeight);
  return { illustrationName, illustrationWidth: (width * illustrationHeight) / height, illustrationHeight };
}
