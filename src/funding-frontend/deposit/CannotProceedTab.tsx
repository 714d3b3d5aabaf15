/*
 * Explains in numbered steps why the user can't go on, and offers a button that opens the page for
 * updating personal information. It takes no props and changes no state of the deposit or
 * withdrawal.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis, Text, TextAlign, TextWeight } from '~/design-system/funding';
import { CAREDESK, CUSTOMER_SERVICE_PHONE, UPDATE_PERSONAL_INFORMATION_URL } from '../core/settings/constants';
import { useSettings } from '../core/settings/SettingsProvider';
import { NumberedStep } from '../flow/NumberedStep';
import { useOpenExternalLink } from '../payment-methods/DepositConfig';
import { message } from '../translations';

/** Shown instead of the deposit or withdrawal form if the user isn't allowed to use it. */
export function CannotProceedTab() {
  const { lang } = useLocale();
  const { torvekBaseUrl } = useSettings().paths;
  // The address opened below is joined by plain concatenation, so the base URL and the path must
  // fit together as they are.
  const open = useOpenExternalLink();
  // The position sets the number shown, so index 0 becomes step 1. The texts also serve as React
  // keys and therefore have to differ in each language.
  const reasons = [
    lang(message('reason1'), { email: CAREDESK, phone: CUSTOMER_SERVICE_PHONE }),
    lang(message('reason2')),
    lang(message('reason3')),
  ];
  return (
    <View style={styles.page}>
      <Text role="heading" aria-level={2} weight={TextWeight.Bold} align={TextAlign.Center}>
        {lang(message('title'))}
      </Text>
      {reasons.map((reason, index) => (
        <NumberedStep key={reason} number={index + 1}>
          {reason}
        </NumberedStep>
      ))}
      <Button
        type={ButtonType.Primary}
        size={ButtonSize.Medium}
        title={lang(message('updatePersonalInfo')).toUpperCase()}
        onPress={() => open(torvekBaseUrl + UPDATE_PERSONAL_INFORMATION_URL)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: 2 * GridBasis, padding: 2 * GridBasis } });
