/*
 * Shows the label and an already formatted trailing stop price in one line, with a dash by
 * default.
 */
import { Text, TextSize, TextVariant, useLocale } from '~/design-system';

export function TrailingStopRow({ trailingStopPriceT = '-' }: { trailingStopPriceT?: string }) {
  const { lang } = useLocale();
  return (
    <Text size={TextSize.size12} variant={TextVariant.Secondary}>
      {`${lang('trailing_stop')}: ${trailingStopPriceT}`}
    </Text>
  );
}
