/*
 * Displays the form for adding a bank account by hand, with a bank statement as proof. Field
 * values live in a reducer, and the country, currency and division determine which identifiers and
 * prefixes apply. On confirmation, the state is converted to a request body and the statement is
 * uploaded. After that, either the two-factor challenge takes over or the account is created
 * directly. The outcome goes to `onCreate` if the host supplies it, otherwise to the handler for
 * added accounts.
 */
import { useEffect, useEffectEvent, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  InputVariant,
  Spinner,
  SpinnerSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
} from '~/design-system/funding';
import { useHostType } from '~/page-kit';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { type FundingRequestError } from '../../core/api/AjaxHandler';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { useCurrentUser } from '../../core/user/UserProvider';
import { type BankAccount, type Country } from '../records/bankAccount';
import { useBankAccounts } from '../records/useBankAccounts';
import { useUploadFile } from '../upload/useUploadFile';
import { getAccountIdentifierPrefix, getBankIdentifiers, getBranchCodePrefix } from './countryRules';
import { createBankAccountMessages } from './createBankAccountMessages';
import {
  AccountNumberWithCurrency,
  BranchCodeSection,
  CustomBankAddress,
  RegisteredBankAddress,
  UploadBankStatementTooltip,
} from './fields/bankSections';
import { ChooseIdentifier } from './fields/identifierSections';
import { InputWithLabel } from './fields/InputWithLabel';
import { type BankAccountCreate, isValidState, stateToBankAccountCreate } from './bankAccountRequest';
import {
  AccountAction,
  bankAccountReducer,
  BankIdentifierStatus,
  getCurrentBankIdentifier,
  getInitialStateForCountry,
} from './bankAccountFormState';
import { type MfaChallenge } from './mfa/useMfaChallenge';
import { useBankAccountAddedHandler } from './useBankAccountAddedHandler';

const INVALID_IBAN_ERROR = '1016';

export type CreateBankAccountManuallyFormProps = {
  country: Country;
  /**
   * Passed to the handler for added accounts, which this form calls only if `onCreate` is omitted.
   */
  goBack?: (account: BankAccount) => void;
  /**
   * Called after the account is added or its IBAN is rejected, for hosts that display the outcome themselves.
   * Also called without arguments when the form is first displayed.
   */
  onCreate?: (outcome?: { status: number }, error?: unknown) => void;
  /**
   * Wraps each attempt to add the account, for hosts that handle lost responses themselves. If omitted, a lost response
   * is handled as a critical error.
   */
  attempt?: (create: () => Promise<void>) => Promise<void>;
  /**
   * Has an effect only in the one-step deposit flow, where it adds a cancel button.
   */
  onCancel?: () => void;
  /** Whether the form is part of a deposit or withdrawal. */
  formInComponent?: boolean;
  /** Used if the user has to confirm new accounts with two-factor authentication. */
  challenge?: MfaChallenge;
};

/**
 * Default for `attempt`. Errors from `create` reach the caller unchanged.
 */
const runImmediately = (create: () => Promise<void>) => create();

export function CreateBankAccountManuallyForm({
  country,
  goBack,
  onCreate,
  attempt = runImmediately,
  onCancel,
  formInComponent = false,
  challenge,
}: CreateBankAccountManuallyFormProps) {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  // The empty object allows the fields below to be read without a user; they are then undefined.
  const user = useCurrentUser() ?? {};
  const config = useDivisionConfig();
  // Both conditions have to hold. While the configuration is missing, this is false.
  const needsChallenge = useHostType() === 'portal' && !!config?.bankAccounts?.isMfaEnabled;
  const { createAccountForStatus } = useBankAccounts();
  const onAccountAdded = useBankAccountAddedHandler(goBack);

  // The initial state is calculated once, when the form is mounted. A later change of `country` or
  // of the user's name doesn't reset the fields, so a form for another country has to be mounted
  // anew, for example with a different `key`.
  const [state, dispatch] = useReducer(bankAccountReducer, undefined, () =>
    getInitialStateForCountry(country, user.full_name ?? null),
  );
  const { identifiers } = getBankIdentifiers(country.cc2);
  const begin = useEffectEvent(() => {
    // Selects the country's first identifier type. `getBankIdentifiers` has to return at least one
    // entry, because reading `identifier` from an empty list would throw.
    dispatch({ type: AccountAction.SUBMIT_BANK_IDENTIFIER_TYPE, payload: identifiers[0]!.identifier });
    // Called without arguments, so that the host can clear the previous outcome.
    onCreate?.();
  });
  // Runs on mount only. As an effect event, `begin` can use the current props without being a
  // dependency, so a new `onCreate` function doesn't reset the identifier type.
  useEffect(() => begin(), []);

  // Recalculated on each render, because the prefix depends on the selected currency. The fields,
  // the validation and the request body all use the same two prefix values, so a number is
  // validated with the prefix it is sent with.
  const numberPrefix = getAccountIdentifierPrefix(country.cc2, state.currency, user.division_id);
  const branchPrefix = getBranchCodePrefix(country.cc2, user.division_id);
  // May be undefined, in which case neither of the two address sections is displayed. Otherwise
  // its status decides between the read-only data of a registered bank and fields for a custom
  // address.
  const entry = getCurrentBankIdentifier(state);

  const { UploadFile, isUploaded, isUploading, onUpload } = useUploadFile(() => undefined);
  // Either activity displays the spinner and disables the confirm button, so that the user can't
  // submit again in the meantime.
  const isBusy = isUploading || !!challenge?.isRunning;

  // Sends the request and reports the outcome. Resolves if the account was added or its IBAN was
  // rejected; any other error is thrown, so that `attempt` or the error handling around it can
  // deal with it.
  const create = async (body: BankAccountCreate) => {
    try {
      const { status, data: account } = await createAccountForStatus(body);
      if (onCreate) onCreate({ status });
      else onAccountAdded(account);
    } catch (error) {
      // The conversion makes the codes 1016 and "1016" equal. An error without `data`, such as one
      // without a response, gives "undefined" and is therefore thrown again.
      if (String((error as Partial<FundingRequestError>).data?.code) !== INVALID_IBAN_ERROR) throw error;
      // The user can correct a rejected IBAN, so the message goes to the account number field and
      // the form stays open. `attempt` sees a normal completion.
      dispatch({
        type: AccountAction.SUBMIT_ACCOUNT_IDENTIFIER_VALIDATION_MESSAGE,
        payload: lang(createBankAccountMessages.invalidIban),
      });
      // The missing first argument tells the host that no account was added.
      onCreate?.(undefined, error);
    }
  };

  const confirm = () => {
    // Built before the upload starts, so changes made to the fields during the upload don't affect
    // this request.
    const body = stateToBankAccountCreate(state, numberPrefix, branchPrefix, user);
    // The challenge gets the body and the statement separately and continues from there. `create`,
    // `attempt` and the tracking below are skipped.
    if (challenge && needsChallenge) return void onUpload((name, data) => challenge.start(body, { name, data }));
    // Only the request is wrapped in `attempt`, not the upload. A host that calls `create` again
    // therefore sends the same body and statement without uploading the file a second time.
    void onUpload((name, data) => attempt(() => create({ ...body, account_statement: { name, data } })));
    // Runs as soon as the upload has been started and doesn't wait for the server's answer.
    return void track(events.BANK_ACCOUNT_CREATED_MANUAL_VERIFICATION, undefined, {
      identifier_type: body.bank.identifier_type,
      documentUploaded: isUploaded,
      country: country.cc2,
    });
  };

  const isOneStep = !!config?.oneStepDepositFlow;
  // False outside the one-step flow or outside a deposit or withdrawal. The confirm button then
  // uses `styles.whole` and fills the space that is left in the row.
  const half = isOneStep && formInComponent && styles.half;
  return (
    <View>
      <InputWithLabel
        required
        secondaryLabelStyles
        testID="nameOnAccount"
        variant={InputVariant.SecondaryBordered}
        label={lang(createBankAccountMessages.nameOnAccount)}
        description={lang(createBankAccountMessages.nameOnAccountDescription)}
        value={state.nameOnAccount}
        onChange={(payload) => dispatch({ type: AccountAction.SUBMIT_NAME_ON_ACCOUNT, payload })}
      />
      <ChooseIdentifier
        country={country}
        bankIdentifierType={state.bankIdentifierType}
        bankIdentifier={entry}
        accountType={state.accountType}
        dispatch={dispatch}
      />
      {entry?.status === BankIdentifierStatus.REGISTERED && <RegisteredBankAddress bank={entry.bank} />}
      {entry?.status === BankIdentifierStatus.UNREGISTERED && (
        <CustomBankAddress bank={entry.bank} dispatch={dispatch} />
      )}
      <BranchCodeSection state={state} branchCodePrefixConfig={branchPrefix} dispatch={dispatch} />
      <AccountNumberWithCurrency
        state={state}
        disabled={identifiers.some(({ identifier, currency }) => identifier === state.bankIdentifierType && !!currency)}
        accountIdentifierPrefixConfig={numberPrefix}
        dispatch={dispatch}
      />
      <View style={styles.statement}>
        <UploadBankStatementTooltip />
        <UploadFile noBackground />
        <Text size={TextSize.size12} weight={TextWeight.Light}>
          {lang(createBankAccountMessages.uploadInfo, {
            boldInfo: (
              <Text size={TextSize.size12} weight={TextWeight.Medium}>
                {lang(createBankAccountMessages.uploadInfoBold)}
              </Text>
            ),
          })}
        </Text>
      </View>
      <Text size={TextSize.size12} weight={TextWeight.Light} variant={TextVariant.Secondary} style={styles.note}>
        {lang(createBankAccountMessages.requiredFields, {
          character: (
            <Text size={TextSize.size14} variant={TextVariant.Error}>
              *
            </Text>
          ),
        })}
      </Text>
      {isBusy && (
        <View style={styles.spinner}>
          <Spinner size={SpinnerSize.Large} />
        </View>
      )}
      <View style={styles.buttons}>
        {isOneStep && onCancel && (
          <View style={styles.half}>
            <Button
              type={ButtonType.Secondary}
              size={ButtonSize.Medium}
              title={lang(commonMessages.cancel)}
              onPress={onCancel}
              testID="cancelButton"
            />
          </View>
        )}
        <View style={half || styles.whole}>
          <Button
            type={ButtonType.Primary}
            size={ButtonSize.Medium}
            title={lang(commonMessages.addBankAccount)}
            disabled={isBusy || !isUploaded || !isValidState(state, numberPrefix, branchPrefix)}
            onPress={confirm}
            testID="confirmButton"
          />
        </View>
      </View>
    </View>
  );
}

/**
 * Two halves take up 98% of the row, and `space-between` turns the remaining 2% into the gap
 * between the buttons.
 */
const styles = StyleSheet.create({
  // Error messages for the fields above may overlap this section.
  statement: { gap: GridBasis, marginTop: 2 * GridBasis, zIndex: 0 },
  note: { marginTop: GridBasis },
  spinner: { alignItems: 'center', marginTop: 4 * GridBasis },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 3 * GridBasis },
  half: { width: '49%' },
  whole: { flex: 1 },
});
