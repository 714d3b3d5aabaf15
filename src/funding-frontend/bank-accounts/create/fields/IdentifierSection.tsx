import { useEffect, useRef, useState } from 'react';
import { useLocale } from '~/design-system';
import { InputStatus, InputVariant } from '~/design-system/funding';
import { type FundingRequestError } from '../../../core/api/AjaxHandler';
import { useErrorHandling } from '../../../core/errors/useErrorHandling';
import { commonMessages } from '../../../core/locales/commonMessages';
import { type Bank } from '../../records/bankAccount';
import { type BankIdentifierType } from '../countryRules';
import { createBankAccountMessages } from '../createBankAccountMessages';
import {
  AccountAction,
  type BankAccountFormDispatch,
  type BankIdentifierEntry,
  BankIdentifierStatus,
} from '../bankAccountFormState';
import { InputWithLabel } from './InputWithLabel';
import { useBlis } from './useBlis';

type Props = {
  bankIdentifier?: BankIdentifierEntry;
  bankIdentifierType: BankIdentifierType;
  bankIdentifierLabel: string;
  bankIdentifierTooltip?: string;
  bankIdentifierExample: string;
  dispatch: BankAccountFormDispatch;
  isIdentifierValid: (text: string) => boolean;
};

const inputStatusByIdentifierStatus: Record<BankIdentifierStatus, InputStatus> = {
  registered: InputStatus.Success,
  unregistered: InputStatus.Alert,
  invalid: InputStatus.Invalid,
};

const identifierStatusMessages = {
  registered: createBankAccountMessages.identifierVerified,
  unregistered: createBankAccountMessages.identifierNotFound,
  invalid: createBankAccountMessages.invalidIdentifier,
};

/** Bank identifier field. Looks up the bank on blur. */
export function IdentifierSection({
  bankIdentifier,
  bankIdentifierType,
  bankIdentifierLabel,
  bankIdentifierTooltip,
  bankIdentifierExample,
  dispatch,
  isIdentifierValid,
}: Props) {
  const { lang } = useLocale();
  const { withErrorHandling, defaultErrorHandler } = useErrorHandling();
  const { getBlis } = useBlis();
  const [text, setText] = useState(bankIdentifier?.identifier ?? null);
  const [shownCheck, setShownCheck] = useState<object>();
  /** Identifies the current lookup. Edits and newer lookups replace it, so that stale results are ignored. */
  const check = useRef<object>(undefined);
  useEffect(() => () => void (check.current = undefined), []);

  const handleChange = (next: string | null) => {
    check.current = undefined;
    setText(next);
    dispatch({
      type: AccountAction.SUBMIT_BANK_IDENTIFIER,
      payload: { identifier: null, status: null, validationMessage: null },
    });
    dispatch({ type: AccountAction.SUBMIT_BANK, payload: null });
  };

  const setStatus = (identifier: string, status: BankIdentifierStatus) => {
    const validationMessage = lang(identifierStatusMessages[status], { identifierType: bankIdentifierLabel });
    dispatch({ type: AccountAction.SUBMIT_BANK_IDENTIFIER, payload: { identifier, status, validationMessage } });
  };

  /** Resolves to null if the bank isn't registered. */
  const findBank = async (identifier: string): Promise<Bank | null> => {
    const bank = await withErrorHandling(getBlis(identifier, bankIdentifierType), (error) => {
      if ((error as Partial<FundingRequestError>).status !== 404) defaultErrorHandler(error);
    });
    return bank ?? null;
  };

  const handleBlur = async () => {
    const isDecided = text === bankIdentifier?.identifier && !!bankIdentifier?.validationMessage;
    if (!text || isDecided) return;
    if (!isIdentifierValid(text)) return setStatus(text, BankIdentifierStatus.INVALID);
    const currentCheck = {};
    check.current = currentCheck;
    setShownCheck(currentCheck);
    const applyResult = (bank: Bank | null) => {
      if (check.current !== currentCheck) return;
      dispatch({ type: AccountAction.SUBMIT_BANK, payload: bank });
      setStatus(text, bank ? BankIdentifierStatus.REGISTERED : BankIdentifierStatus.UNREGISTERED);
    };
    // If the lookup fails, its error has already been displayed. The next blur triggers another lookup.
    await findBank(text).then(applyResult, () => undefined);
    setShownCheck((previous) => (previous === currentCheck ? undefined : previous));
  };

  return (
    <InputWithLabel
      required
      secondaryLabelStyles
      testID="bankIdentifierValue"
      label={bankIdentifierLabel}
      tooltip={bankIdentifierTooltip}
      value={text}
      onChange={handleChange}
      onBlur={() => void handleBlur()}
      description={lang(commonMessages.example, { code: bankIdentifierExample })}
      showSpinner={!!shownCheck}
      status={bankIdentifier?.status ? inputStatusByIdentifierStatus[bankIdentifier.status] : InputStatus.Default}
      variant={InputVariant.SecondaryBordered}
    />
  );
}
