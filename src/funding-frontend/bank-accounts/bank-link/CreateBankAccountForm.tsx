/*
 * Decides how a user can add a bank account in the given country. If Plaid can be offered, the
 * Plaid card stands above a collapsible manual form; otherwise the manual form is shown on its
 * own. Both routes receive `goBack`, while `onLinkExit` concerns the Plaid card alone.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant } from '~/design-system/funding';
import { isBankLinkAvailable } from '~/platform/environments';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import {
  CreateBankAccountManuallyForm,
  type CreateBankAccountManuallyFormProps,
} from '../create/CreateBankAccountManuallyForm';
import { type Country } from '../records/bankAccount';
import { isInstantVerificationAvailable } from '../records/bankAccountRules';
import { type TransferType } from '../records/featureTypes';
import { CreateBankAccountInstantVerification } from './CreateBankAccountInstantVerification';
import { CreateBankAccountManuallyExpandableForm } from './CreateBankAccountManuallyExpandableForm';
import { plaidMessages } from './plaidMessages';

/**
 * `country` is optional here, although the manual form requires it: nothing is rendered until it
 * is set.
 */
export type CreateBankAccountFormProps = Omit<CreateBankAccountManuallyFormProps, 'country' | 'onCreate'> & {
  country?: Country;
  transferType?: TransferType;
  accountId?: string;
  onLinkExit?: () => void;
  hasBankAccounts?: boolean | null;
};

/** Form for a new bank account. Also offers Plaid if it is available in the country. */
export function CreateBankAccountForm({
  country,
  transferType,
  accountId,
  onLinkExit,
  hasBankAccounts,
  ...form
}: CreateBankAccountFormProps) {
  const { lang } = useLocale();
  const config = useDivisionConfig();
  // This return has to stay below the hooks, because React needs the same hooks to run on each
  // render.
  if (!country) return null;
  const { goBack, attempt, challenge, formInComponent } = form;
  // The platform, the division's configuration and the country must all allow Plaid. A
  // configuration that is absent, or has no `bankAccounts` section, counts as disabled. Without
  // Plaid, the `key` on the manual form remounts it when the country changes, so input for one
  // country isn't carried over to another.
  const isLinkOffered =
    isBankLinkAvailable() && !!config?.bankAccounts?.isPlaidEnabled && isInstantVerificationAvailable(country);
  return (
    <View style={[styles.form, !formInComponent && styles.alone]}>
      {isLinkOffered ? (
        <>
          <Text size={TextSize.size14} variant={TextVariant.Secondary}>
            {lang(plaidMessages.selectVerificationMethod)}
          </Text>
          <CreateBankAccountInstantVerification
            onExit={onLinkExit}
            {...{ goBack, transferType, accountId, hasBankAccounts }}
          />
          <CreateBankAccountManuallyExpandableForm {...{ country, goBack, attempt, challenge }} />
        </>
      ) : (
        <CreateBankAccountManuallyForm key={country.cc2} country={country} {...form} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 2 * GridBasis },
  alone: { marginBottom: 3 * GridBasis },
});
