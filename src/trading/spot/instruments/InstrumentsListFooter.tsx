import { Box, Text, TextAlign, TextSize, TextVariant, useLocale } from '~/design-system';

/** List footer that names the company that executes the trades. */
export const InstrumentsListFooter = () => (
  <Box margin={[2, 0]}>
    <Text size={TextSize.size10} variant={TextVariant.Secondary} align={TextAlign.Center}>
      {useLocale().lang('trading_executed_by_paxos')}
    </Text>
  </Box>
);
