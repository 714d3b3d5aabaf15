import { Box, ButtonType, Column, IllustrationName, StaticMessage, type StaticMessageProps } from '~/design-system';

/** What a list shows when it has nothing to show, and what can be done about it. */
export const EmptyState = (message: StaticMessageProps) => (
  <Box margin={[6, 3, 4]} flex={{ flex: 1 }}>
    <Column>
      <StaticMessage
        illustrationName={IllustrationName.Coin}
        illustrationWidth={151}
        illustrationHeight={210}
        actionButtonType={ButtonType.Primary}
        {...message}
      />
    </Column>
  </Box>
);
