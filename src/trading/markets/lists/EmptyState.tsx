/*
 * Wraps a static message in a growing box with a responsive illustration. The message's props are
 * spread last, so those that a caller passes replace the defaults.
 */
import {
  Box,
  ButtonType,
  ContentColumn,
  IllustrationName,
  StaticMessage,
  type StaticMessageProps,
} from '~/design-system';
import { useResponsiveIllustration } from './useResponsiveIllustration';

export const EmptyState = ({ illustrationName = IllustrationName.Coin, ...message }: StaticMessageProps) => (
  <Box margin={[6, 3, 4]} flex={{ flex: 1 }}>
    <ContentColumn>
      <StaticMessage
        {...useResponsiveIllustration(illustrationName, 151, 210)}
        actionButtonType={ButtonType.Primary}
        {...message}
      />
    </ContentColumn>
  </Box>
);
