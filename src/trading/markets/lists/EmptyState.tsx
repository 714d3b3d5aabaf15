import { Box, ButtonType, Column, IllustrationName, StaticMessage, type StaticMessageProps } from '~/design-system';
import { usePicture } from './usePicture';

/** What a list shows when it has nothing to show, and what can be done about it. */
export const EmptyState = ({ illustrationName = IllustrationName.Coin, ...message }: StaticMessageProps) => (
  <Box margin={[6, 3, 4]} flex={{ flex: 1 }}>
    <Column>
      <StaticMessage {...usePicture(illustrationName, 151, 210)} actionButtonType={ButtonType.Primary} {...message} />
    </Column>
  </Box>
);
