/*
 * Builds an error page from translated texts and puts a link to the division's help address inside
 * the secondary message.
 */
import { useLocale } from '~/design-system';
import { Link, TextSize } from '~/design-system/funding';
import { ErrorPage } from '../../core/pages/ErrorPage';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { message } from '../../translations';

/** Stands in place of the withdrawal for users whose registration isn't complete. */
export function WithdrawalActionRequiredDisclaimer() {
  const { lang } = useLocale();
  // This element fills the `contactUs` value of the message. Without a division config or a help
  // address in it, `url` is undefined.
  const contactUs = (
    <Link
      title={lang(message('withdrawal.action.required.disclaimer.contact.us'))}
      url={useDivisionConfig()?.helpUrls?.helpAndSupport}
      textSize={TextSize.size18}
    />
  );
  return (
    <ErrorPage
      primaryMessage={lang(message('withdrawal.action.required.title'))}
      secondaryMessage={lang(message('withdrawal.action.required.disclaimer'), { contactUs })}
    />
  );
}
