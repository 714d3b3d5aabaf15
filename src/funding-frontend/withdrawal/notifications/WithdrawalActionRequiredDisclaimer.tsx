/*
 * Renders an error page from translated texts, with an inline help link embedded in the secondary
 * message.
 */
import { useLocale } from '~/design-system';
import { TextSize } from '~/design-system/funding';
import { ErrorPage } from '../../core/pages/ErrorPage';
import { HELP_URL } from '../../core/settings/constants';
import { InlineLink } from '../../core/ui/InlineLink';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { message } from '../../translations';

/** Error page that asks 9VR users who can't withdraw to complete their registration. */
export function WithdrawalActionRequiredDisclaimer() {
  const { lang } = useLocale();
  // `HELP_URL` takes over while there is no division config or when it lacks a `helpAndSupport`
  // address, so the link has a target in both cases. The element then fills `contactUs` in the
  // message.
  const contactUs = (
    <InlineLink url={useDivisionConfig()?.helpUrls?.helpAndSupport ?? HELP_URL} size={TextSize.size18}>
      {lang(message('withdrawal.action.required.disclaimer.contact.us'))}
    </InlineLink>
  );
  return (
    <ErrorPage
      primaryMessage={lang(message('withdrawal.action.required.title'))}
      secondaryMessage={lang(message('withdrawal.action.required.disclaimer'), { contactUs })}
    />
  );
}
