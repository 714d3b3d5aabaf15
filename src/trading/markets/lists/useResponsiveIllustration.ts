import { type IllustrationName, useTheme } from '~/design-system';

/** Combined height of the header, tabs, message and button, in pixels. */
const OTHER_CONTENT_HEIGHT = 460;
/** Smaller illustrations would be unrecognisable, so they are left out. */
const MIN_ILLUSTRATION_HEIGHT = 60;

/**
 * Returns props for the illustration above a message. In low windows, it shrinks to leave space for the text and the
 * button.
 */
export function useResponsiveIllustration(illustrationName: IllustrationName, width: number, height: number) {
  const availableHeight = useTheme().zone.layout.height - OTHER_CONTENT_HEIGHT;
  if (availableHeight < MIN_ILLUSTRATION_HEIGHT) return {};
  const illustrationHeight = Math.min(height, availableHeight);
  return { illustrationName, illustrationWidth: (width * illustrationHeight) / height, illustrationHeight };
}
