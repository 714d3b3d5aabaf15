/*
 * Picks one of three translated disclaimers and fills its `moreInformation` value with a small
 * component of its own. The environment and the `isPaypal` prop decide the wording, while the
 * division config decides whether that component is a pressable link.
 */
import { useLocale } from '~/design-system';
import { Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';
import { useAppEnv } from '../../core/bootstrap/HalvixProvider';
import { useRedirects } from '../../core/ui/useRedirects';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { message } from '../../translations';

const disclaimerMessages = {
  demo: message('withdrawal.witdrawalDemoInformation'),
  paypal: message('withdrawal.destination.disclaimer.with.additional.information.paypal'),
  plain: message('withdrawal.destination.disclaimer.with.additional.information'),
};

/** Disclaimer shown for every withdrawal. */
export function WithdrawalDestinationDisclaimer({ isPaypal = false }: { isPaypal?: boolean }) {
  const { lang } = useLocale();
  const { isDemo } = useAppEnv();
  // The demo check below overrides this choice: in a demo environment the `demo` text appears even
  // if `isPaypal` is true.
  const kind = isPaypal ? 'paypal' : 'plain';
  return (
    <Text size={TextSize.size12} variant={TextVariant.Secondary} weight={TextWeight.Light}>
      {lang(disclaimerMessages[isDemo ? 'demo' : kind], { moreInformation: <WithdrawalsAndFeesLink /> })}
    </Text>
  );
}

/** Link to the division's withdrawal help page, or plain text if there is none. */
function WithdrawalsAndFeesLink() {
  const { lang } = useLocale();
  const { redirectTo } = useRedirects();
  const address = useDivisionConfig()?.helpUrls?.withdrawalHelp;
  const text = lang(message('withdrawal.destination.withdrawalFeesAndRestrictions'));
  // Returning the bare text keeps the surrounding sentence complete when there is no address to
  // open. An empty address counts as none.
  if (!address) return text;
  return (
    <Text role="link" size={TextSize.size12} variant={TextVariant.Info} onPress={() => void redirectTo(address)}>
      {text}
    </Text>
  );
}
