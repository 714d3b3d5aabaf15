import { Text, TextAlign, TextSize, TextVariant, useLocale } from '~/design-system';

/** Message shown instead of the daily change while the market is closed. */
export function MarketClosedMessage({ testID }: { testID?: string }) {
  const { lang } = useLocale();
  return (
    <Text testID={testID} size={TextSize.size12} variant={TextVariant.Secondary} align={TextAlign.Center}>
      {lang('market_closed_message')}
    </Text>
  );
}
