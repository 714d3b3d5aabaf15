import { useLocale } from '~/design-system';
import { Text, TextSize } from '~/design-system/funding';
import { HELP_URL } from '../../core/settings/constants';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { message } from '../../translations';
import { useOpenExternalLink } from '../DepositConfig';
import { InlineLink } from '../../core/ui/InlineLink';

export function MissingInstructionsMessage() {
  const { lang } = useLocale();
  const open = useOpenExternalLink();
  const helpUrl = useDivisionConfig()?.helpUrls?.helpAndSupport ?? HELP_URL;
  const contactUs = <InlineLink onPress={() => open(helpUrl)}>{lang(message('deposit.contactUs'))}</InlineLink>;
  return <Text size={TextSize.size14}>{lang(message('deposit.noInstructions'), { contactUs })}</Text>;
}
