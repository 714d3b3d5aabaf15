import { type IllustrationName, useTheme } from '~/design-system';

/**
 * Combined height of everything except the illustration, in pixels. This includes the header, tabs, message and button.
 */
const OTHER_CONTENT_HEIGHT = 460;
/** Smaller illustrations would be unrecognisable, so they are left out. */
const MIN_ILLUSTRATION_HEIGHT = 60;

/**
 * Returns props for the illustration above a message. If there isn't enough space for the text and the button, the
 * illustration shrinks.
 */
export function useResponsiveIllustration(illustrationName: IllustrationName, width: number, height: number) {
  const availableHeight = useTheme().zone.layout.height - OTHER_CONTENT_HEIGHT;
  if (availableHeight < MIN_ILLUSTRATION_HEIGHT) return {};
  const illustrationHeight = Math.min(height, availableHeight);
  return { illustrationName, illustrationWidth: (width * illustrationHeight) / height, illustrationHeight };
}
