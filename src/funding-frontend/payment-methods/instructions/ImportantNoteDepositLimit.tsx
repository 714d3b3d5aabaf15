import { useLocale } from '~/design-system';
import { Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';

export function ImportantNoteDepositLimit() {
  const { lang } = useLocale();
  const note = (
    <Text size={TextSize.size12} variant={TextVariant.Secondary}>
      {lang(commonMessages.depositLimitCannotExceed)}
    </Text>
  );
  return (
    <Text size={TextSize.size12} weight={TextWeight.Medium} variant={TextVariant.Error}>
      {lang(commonMessages.importantNote, { note })}
    </Text>
  );
}
