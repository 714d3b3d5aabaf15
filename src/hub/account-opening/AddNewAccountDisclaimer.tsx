/*
 * Shows the disclaimer text with a link inside it. The link's target is looked up in the settings
 * by the user's division, and the link is passed to the translation as a placeholder value, so
 * each language decides where in the sentence it appears.
 */
import { useLocale } from '~/design-system';
import { Text, TextSize, TextVariant, TextWeight } from '~/design-system/hub';
import { redirectTo } from '../shell/core/api/redirectTo';
import { useSettings } from '../shell/core/settings/SettingsProvider';
import { useUserContext } from '../shell/core/user/UserProvider';
import { hubMessages } from '../translations';

const { addAccountDisclaimer, marginRulesLink } = hubMessages;

/** Disclaimer with a link to the margin rules. The link does nothing if the user's division has no such page. */
export function AddNewAccountDisclaimer() {
  const { lang } = useLocale();
  const division = useUserContext()?.division.division_id;
  // Typed as partial because not every division has an entry, which forces the check before the
  // redirect.
  const pages: Partial<Record<number, string>> = useSettings().url.help.marginRules;
  // The user context may be missing, and then there is no division to look up.
  const page = division === undefined ? undefined : pages[division];
  const link = (
    <Text
      role="link"
      variant={TextVariant.Info}
      size={TextSize.size12}
      weight={TextWeight.Medium}
      onPress={() => {
        if (page) void redirectTo(page);
      }}
    >
      {lang(marginRulesLink)}
    </Text>
  );
  return (
    <Text size={TextSize.size10} variant={TextVariant.Secondary}>
      {lang(addAccountDisclaimer, { marginRulesLink: link })}
    </Text>
  );
}
