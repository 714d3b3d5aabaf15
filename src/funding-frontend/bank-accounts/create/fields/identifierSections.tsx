/*
 * Renders the bank identifier step: an optional choice between two identifier types, then the
 * field for the current type. `ChooseIdentifier` takes the available types from the country's
 * rules and `IdentifierOption` picks the matching section. The ABA and SWIFT sections leave input
 * handling to `IdentifierSection` and supply the labels and the validity check. The sort code
 * section does this work itself, keeping the typed text locally and submitting it to the form on
 * blur.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Input,
  InputSize,
  InputStatus,
  InputType,
  InputVariant,
  SegmentedControl,
  SegmentedControlSize,
} from '~/design-system/funding';
import { useResponsive } from '~/page-kit';
import { commonMessages } from '../../../core/locales/commonMessages';
import { type Country } from '../../records/bankAccount';
import { isValidAbaNumber, isValidSortCode, isValidSwift } from '../../records/validators';
import { BankIdentifierType, getBankIdentifiers } from '../countryRules';
import { createBankAccountMessages } from '../createBankAccountMessages';
import {
  AccountAction,
  type BankAccountFormDispatch,
  BankAccountType,
  type BankIdentifierEntry,
  BankIdentifierStatus,
} from '../bankAccountFormState';
import { FieldLabel } from './FieldLabel';
import { FieldRow } from './FieldRow';
import { IdentifierSection } from './IdentifierSection';
import { InputWithLabel } from './InputWithLabel';
import { IdentifierValidationMessage } from './ValidationMessage';

type SectionProps = { bankIdentifier?: BankIdentifierEntry; dispatch: BankAccountFormDispatch };
type OptionProps = SectionProps & {
  country: Country;
  bankIdentifierType: BankIdentifierType | null;
  accountType: BankAccountType | null;
};

/** Bank identifier field. Lets the user choose the identifier type if the country has two. */
export function ChooseIdentifier({ country, bankIdentifierType, dispatch, ...option }: OptionProps) {
  const { lang } = useLocale();
  const { tooltip, identifiers } = getBankIdentifiers(country.cc2);
  // This is -1 while no type is set, or if the country doesn't offer the current one. The control
  // then highlights index 0, but nothing is dispatched until the user picks a segment.
  const chosen = identifiers.findIndex(({ identifier }) => identifier === bankIdentifierType);
  // A country with a single identifier type skips the choice and shows only the field. The
  // control's options are mapped from `identifiers` in the same order, so the index it reports can
  // be used to look up the type.
  return (
    <View style={styles.section}>
      {identifiers.length === 2 && (
        <View style={styles.choice}>
          <FieldLabel
            required
            secondaryStyles
            label={lang(createBankAccountMessages.chooseBankIdentifier)}
            tooltip={tooltip && lang(tooltip)}
          />
          <SegmentedControl
            aria-label={lang(createBankAccountMessages.chooseBankIdentifier)}
            testID="ChooseIdentifier"
            size={SegmentedControlSize.Small}
            hasUnequalWidths
            options={identifiers.map(({ config }) => lang(config.label))}
            selectedIndex={Math.max(chosen, 0)}
            onChange={(index) =>
              dispatch({ type: AccountAction.SUBMIT_BANK_IDENTIFIER_TYPE, payload: identifiers[index]!.identifier })
            }
          />
        </View>
      )}
      <IdentifierOption {...option} {...{ country, bankIdentifierType, dispatch }} />
    </View>
  );
}

/**
 * Passes on only what each section needs: the account type for ABA and the country for SWIFT. For
 * a null or unknown type the last line evaluates to `false`, which React renders as nothing.
 */
export function IdentifierOption({ country, bankIdentifierType, accountType, ...section }: OptionProps) {
  if (bankIdentifierType === BankIdentifierType.ABA) return <AbaSection {...section} accountType={accountType} />;
  if (bankIdentifierType === BankIdentifierType.SWIFT) return <SwiftSection {...section} country={country} />;
  return bankIdentifierType === BankIdentifierType.SORT_CODE && <SortCodeSection {...section} />;
}

export function AbaSection({ accountType, ...section }: SectionProps & { accountType: BankAccountType | null }) {
  const { lang } = useLocale();
  const { isSmallOrLess } = useResponsive();
  // Created once but placed by screen size: directly below the number on small screens, otherwise
  // below the whole row, so that it doesn't push the two columns out of line. The two conditions
  // exclude each other, so the message appears once.
  const message = <IdentifierValidationMessage bankIdentifier={section.bankIdentifier} />;
  return (
    <View>
      <FieldRow>
        <View>
          <IdentifierSection
            {...section}
            bankIdentifierType={BankIdentifierType.ABA}
            bankIdentifierLabel={lang(createBankAccountMessages.abaIdentifier)}
            bankIdentifierTooltip={lang(createBankAccountMessages.abaIdentifierTooltip)}
            bankIdentifierExample="000067894"
            isIdentifierValid={isValidAbaNumber}
          />
          {isSmallOrLess && message}
        </View>
        <View>
          <FieldLabel
            required
            secondaryStyles
            label={lang(createBankAccountMessages.accountType)}
            tooltip={lang(createBankAccountMessages.accountTypeTooltip)}
          />
          <Input
            type={InputType.Select}
            size={InputSize.Large}
            variant={InputVariant.SecondaryBordered}
            aria-label={lang(createBankAccountMessages.accountType)}
            testID="accountTypeSelect"
            drawerTitle={lang(commonMessages.select)}
            placeholder={lang(commonMessages.select)}
            options={[
              { label: lang(commonMessages.checking), value: BankAccountType.CHECKING },
              { label: lang(commonMessages.saving), value: BankAccountType.SAVINGS },
            ]}
            value={accountType && [accountType]}
            onChange={([type]) =>
              section.dispatch({ type: AccountAction.SUBMIT_ACCOUNT_TYPE, payload: type as BankAccountType })
            }
          />
        </View>
      </FieldRow>
      {!isSmallOrLess && message}
    </View>
  );
}

/**
 * `isValidSwift` also needs the country, hence the wrapper function around it, whereas the ABA
 * check is passed directly.
 */
export function SwiftSection({ country, ...section }: SectionProps & { country: Country }) {
  const { lang } = useLocale();
  return (
    <View>
      <IdentifierSection
        {...section}
        bankIdentifierType={BankIdentifierType.SWIFT}
        bankIdentifierLabel={lang(createBankAccountMessages.swiftIdentifier)}
        bankIdentifierTooltip={lang(createBankAccountMessages.swiftIdentifierTooltip)}
        bankIdentifierExample="ROYCCAT2CIC, NOSCCATT"
        isIdentifierValid={(text) => isValidSwift(text, country)}
      />
      <IdentifierValidationMessage bankIdentifier={section.bankIdentifier} />
    </View>
  );
}

/** Sort codes aren't in the registry, so the user always has to enter the bank's details. */
export function SortCodeSection({ bankIdentifier, dispatch }: SectionProps) {
  const { lang } = useLocale();
  // Local state is needed because the form holds a null identifier while the user types, so the
  // text can't be read back from there. The form's identifier is only the initial value: later
  // changes to the prop don't reach the field while it stays mounted.
  const [text, setText] = useState(bankIdentifier?.identifier ?? null);
  const label = lang(createBankAccountMessages.sortCode);
  // The message is derived from the status, so any status other than `INVALID` also removes an
  // earlier error.
  const submit = (identifier: string | null, status: BankIdentifierStatus | null) =>
    dispatch({
      type: AccountAction.SUBMIT_BANK_IDENTIFIER,
      payload: {
        identifier,
        status,
        validationMessage:
          status === BankIdentifierStatus.INVALID
            ? lang(createBankAccountMessages.invalidIdentifier, { identifierType: label })
            : null,
      },
    });
  const handleChange = (next: string | null) => {
    setText(next);
    // Withdraws the submitted code at the first edit, so that the form never holds a code that
    // differs from the visible text. It also hides the error until the next blur.
    submit(null, null);
  };
  const handleBlur = () => {
    // Empty text needs no submission because `handleChange` has already sent null. The comparison
    // skips a blur without edits: after 183464 has been submitted, leaving the field again
    // dispatches nothing.
    if (!text || text === bankIdentifier?.identifier) return;
    // An invalid code is submitted as well, so a non-null identifier doesn't mean that it is
    // usable. The status has to be checked too.
    submit(text, isValidSortCode(text) ? BankIdentifierStatus.UNREGISTERED : BankIdentifierStatus.INVALID);
  };
  return (
    <View>
      <InputWithLabel
        required
        secondaryLabelStyles
        testID="sortCode"
        label={label}
        tooltip={lang(createBankAccountMessages.sortCodeTooltip)}
        value={text}
        onChange={handleChange}
        onBlur={handleBlur}
        description={lang(commonMessages.example, { code: '183464' })}
        status={bankIdentifier?.status === BankIdentifierStatus.INVALID ? InputStatus.Invalid : InputStatus.Default}
        variant={InputVariant.SecondaryBordered}
      />
      <IdentifierValidationMessage bankIdentifier={bankIdentifier} />
    </View>
  );
}

/**
 * The section's `zIndex` is higher than those in `bankSections`, so overhanging content covers
 * these sections where they are siblings. `choice` does the same for the field below it.
 */
const styles = StyleSheet.create({
  section: { marginTop: 16, zIndex: 5 },
  choice: { marginBottom: 3 * GridBasis, zIndex: 1 },
});
