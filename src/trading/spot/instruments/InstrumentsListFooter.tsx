import { Box, Text, TextAlign, TextSize, TextVariant, useLocale } from '~/design-system';

/** Who carries the trades out. */
export const InstrumentsListFooter = () => (
  <Box margin={[2, 0]}>
    <Text size={TextSize.size10} variant={TextVariant.Secondary} align={TextAlign.Center}>
      {useLocale().lang('trading_executed_by_paxos')}
    </Text>
  </Box>
);
