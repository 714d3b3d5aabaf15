/*
 * Lets the user pick a country and then shows the account form for it. The countries and the
 * existing accounts are loaded side by side, but only a failed country load replaces the selector
 * with a retry. The form gets `attempt` for its requests and a wrapped `challenge` for the extra
 * confirmation, and both clear the old inline error before they run. A completed challenge goes to
 * `onAccountAdded`, while failures from either path meet in `fail`, which picks the message and
 * where to show it.
 */
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  IconName,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Text,
  TextSize,
  TextWeight,
} from '~/design-system/funding';
import { isClientError, LoadFailed, useErrorDisplay, useHostType, useLoadData, useNavigate } from '~/page-kit';
import { lazyComponent } from '~/platform/lazyComponent';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { commonMessages } from '../../core/locales/commonMessages';
import { useSettings } from '../../core/settings/SettingsProvider';
import { ScrollIntoView } from '../../core/ui/ScrollIntoView';
import { useScrollToTopOnMount } from '../../core/ui/MainLayoutScrollContext';
import { HeaderWithActionButton } from '../../ui-kit/header/HeaderWithActionButton';
import { type CreateBankAccountFormProps } from '../bank-link/CreateBankAccountForm';
import { type BankAccount, type Country } from '../records/bankAccount';
import { type TransferType } from '../records/featureTypes';
import { useBankAccounts } from '../records/useBankAccounts';
import { CountrySelector } from './country/CountrySelector';
import { createBankAccountMessages } from './createBankAccountMessages';
import { useMfaChallenge } from './mfa/useMfaChallenge';
import { useBankAccountAddedHandler, useOpenNewBankAccount } from './useBankAccountAddedHandler';
import { useCountries } from './useCountries';

/**
 * The props are imported above as a type, which leaves no import at run time, so this dynamic
 * import is the only thing here that loads the form's module. Importing the component itself at
 * the top would load it together with this screen.
 */
const CreateBankAccountForm = lazyComponent<CreateBankAccountFormProps>(
  async () => (await import('../bank-link/CreateBankAccountForm')).CreateBankAccountForm,
);

type Props = {
  /** Two-letter country code. */
  preselectedCountry?: string;
  /**
   * Only blocks changing the choice. A preselected country is still looked up, and its form is
   * shown.
   */
  isCountrySelectDisabled?: boolean;
  /** Called with the new account. If omitted, the account list opens instead. */
  goBack?: (account: BankAccount) => void;
  /**
   * Called if a bank account may have been added without `goBack` being called. Lists of bank accounts may then be
   * outdated.
   */
  onListsOutdated?: () => void;
  transferType?: TransferType;
  /** Trading account ID. */
  accountId?: string;
  /** Whether the screen is part of a deposit or withdrawal. */
  formInComponent?: boolean;
  /** Whether the screen is in a dialog. If so, the dialog shows the title. */
  isModal?: boolean;
  /** Whether the screen is in a drawer. */
  isDropdown?: boolean;
  /**
   * Called by the close button in the header of a drawer, and also handed to the form.
   */
  onCancel?: () => void;
};

/** Asks for the country of a new bank account, then for the account details. */
export function CreateBankAccountParameters({
  preselectedCountry,
  isCountrySelectDisabled = false,
  goBack,
  onListsOutdated,
  transferType,
  accountId,
  formInComponent = false,
  isModal = false,
  isDropdown = false,
  onCancel,
}: Props) {
  useScrollToTopOnMount();
  const { lang } = useLocale();
  const { displayErrorMessage } = useErrorDisplay();
  const { reportFailure, withErrorHandling } = useErrorHandling();
  const { getCountries } = useCountries();
  const { getBankAccounts } = useBankAccounts();
  // The form gets this function directly as its `goBack`, whereas the challenge reaches it through
  // the handler on the next line.
  const showNewAccount = useOpenNewBankAccount(goBack, onListsOutdated);
  const onAccountAdded = useBankAccountAddedHandler(showNewAccount);
  // Dialogs and the app's navigation bar already show the title.
  const hasTitle = useHostType() !== 'phone' && !(isModal && formInComponent);

  // This list is required: `failed` swaps the selector for `LoadFailed`, whose button calls
  // `retry`. A failure of the accounts below only ends the loading state.
  const { data: countries, failed, retry } = useLoadData(() => withErrorHandling(getCountries()), []);
  // The form also works without the list of existing bank accounts, which is only needed for a warning.
  const { data: accounts, failed: hasAccountsError } = useLoadData(() => withErrorHandling(getBankAccounts()), []);
  // Holds only what the user picked, not the preselected country.
  const [chosen, setChosen] = useState<Country>();
  // Derived on each render, so the preselection takes effect once the countries arrive, without
  // copying it into state. With 'DE' preselected, this is undefined during loading, then the
  // German entry, and the French one as soon as the user picks France.
  const country = chosen ?? countries?.find(({ cc2 }) => cc2 === preselectedCountry);

  // Kind of the last failure, for the inline notification. It stays undefined if the screen is
  // part of a transfer, because `fail` then displays the message itself.
  const [failure, setFailure] = useState<'failed' | 'unknown'>();
  // Shared end of both failure paths. `isUnknown` means that the account may exist despite the
  // error.
  const fail = (isUnknown: boolean) => {
    const kind = isUnknown ? 'unknown' : 'failed';
    // Must happen wherever the message is shown, since the lists may lack an account that was in
    // fact created. After a definite failure they are still right.
    if (isUnknown) onListsOutdated?.();
    if (formInComponent) displayErrorMessage(lang(failureMessages[kind].body), lang(failureMessages[kind].title));
    else setFailure(kind);
  };
  // The modal of this challenge is rendered by this screen and not by the form, while the form
  // receives the remaining controls through its `challenge` prop.
  const challenge = useMfaChallenge({ onAdded: onAccountAdded, onFailed: fail });
  // Clears the previous error, so that the user notices the new outcome.
  const start: typeof challenge.start = async (...account) => {
    setFailure(undefined);
    // Awaited, so that the form's promise settles only when the challenge's own `start` has
    // settled, and rejects if that rejects.
    await challenge.start(...account);
  };
  // Runs a request of the form. The promise also resolves after a failure that was handled here,
  // so the form must not take a resolved promise as proof that an account was added.
  const attempt = async (create: () => Promise<void>) => {
    setFailure(undefined);
    try {
      await create();
    } catch (error) {
      // Client errors go back to the form unreported and without a message from this screen. For
      // other errors the outcome is uncertain, so they are reported and shown as 'unknown'.
      if (isClientError(error)) throw error;
      reportFailure(error);
      fail(true);
    }
  };

  // The notification is keyed by the kind of failure, so a change from 'failed' to 'unknown'
  // mounts it anew. `hasBankAccounts` has three values: undefined while the accounts are loading
  // or after they failed to load, otherwise true or false.
  return (
    <View style={styles.screen}>
      {challenge.modal}
      {hasTitle && <Header hasWayBack={!goBack} {...{ formInComponent, isDropdown, onCancel }} />}
      {failure && !formInComponent && (
        <ScrollIntoView key={failure}>
          <InlineNotification
            status={InlineNotificationStatus.Error}
            type={InlineNotificationType.Multiline}
            title={lang(failureMessages[failure].title)}
            body={lang(failureMessages[failure].body)}
            onClose={() => setFailure(undefined)}
          />
        </ScrollIntoView>
      )}
      {failed ? (
        <LoadFailed onRetry={retry} />
      ) : (
        <CountrySelector
          titleComponent={
            <Text size={TextSize.size16} weight={TextWeight.Medium} style={styles.question}>
              {lang(createBankAccountMessages.countrySelect)}
            </Text>
          }
          countries={countries}
          loading={!countries || !(accounts || hasAccountsError)}
          selectedCountry={country}
          onSelect={setChosen}
          disabled={isCountrySelectDisabled}
        />
      )}
      {country && (
        <CreateBankAccountForm
          {...{ formInComponent, country, transferType, accountId, onCancel }}
          goBack={showNewAccount}
          attempt={attempt}
          onLinkExit={onListsOutdated}
          challenge={{ ...challenge, start }}
          hasBankAccounts={accounts && accounts.length > 0}
        />
      )}
    </View>
  );
}

/**
 * The keys must match the values of the `failure` state. The 'failed' texts are about the
 * challenge, because `attempt` reports its failures only as 'unknown'.
 */
const failureMessages = {
  failed: { title: createBankAccountMessages.mfaFailedTitle, body: createBankAccountMessages.mfaFailedDescription },
  unknown: { title: createBankAccountMessages.unknownTitle, body: createBankAccountMessages.unknownDescription },
};

type HeaderProps = Pick<Props, 'formInComponent' | 'isDropdown' | 'onCancel'> & { hasWayBack: boolean };

/**
 * Title row of the screen. The back button appears only if the caller passed no `goBack`, and the
 * close button only in a drawer. The title is size 28 within a deposit or withdrawal and 24
 * elsewhere.
 */
function Header({ hasWayBack, formInComponent, isDropdown, onCancel }: HeaderProps) {
  const { lang } = useLocale();
  const navigate = useNavigate();
  const { bankAccountPath } = useSettings().paths;
  return (
    <View style={styles.header}>
      <HeaderWithActionButton
        headerTitle={lang(commonMessages.addBankAccount)}
        renderButton={hasWayBack}
        buttonProps={{
          icon: IconName.ChevronLeft,
          'aria-label': lang(commonMessages.back),
          testID: 'reloadButton',
          // Opens a fixed path instead of stepping back in the history, so the target doesn't
          // depend on how the user got here.
          onPress: () => navigate(bankAccountPath),
        }}
        customHeaderStyle={{
          customHeaderTextStyle: {
            size: formInComponent ? TextSize.size28 : TextSize.size24,
            weight: TextWeight.Medium,
          },
        }}
      />
      {isDropdown && (
        <Button
          type={ButtonType.Transparent}
          size={ButtonSize.Small}
          icon={IconName.Close}
          onPress={onCancel}
          testID="cancelHeaderButton"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the open country list above the button.
  screen: { gap: 2 * GridBasis, ...(Platform.OS !== 'android' && { zIndex: 1 }) },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  question: { marginBottom: GridBasis },
});
