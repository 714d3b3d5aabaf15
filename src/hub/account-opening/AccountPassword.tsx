/*
 * Password and confirmation fields whose contents stay local until they pass both checks; then an
 * effect hands the password to the parent, and any edit that fails a check replaces it with null.
 * The outer component decides whether there are fields at all and when they start afresh, and the
 * inner one holds the state. Since the inner component is recreated through its key, its effect
 * also runs again and the parent's copy follows the cleared fields.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Collapsible,
  GridBasis,
  Input,
  InputSize,
  InputStatus,
  InputType,
  InputVariant,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/hub';
import { LiveRegion } from '~/platform/LiveRegion';
import { LabelText } from '../shell/LabelText';
import { hubMessages } from '../translations';
import { AccountPlatform } from './AccountPlatform';
import { getPasswordValidator, isConfirmPassword, PASSWORD_LENGTH } from './passwordRules';
import { ValidationPill } from './ValidationPill';

const passwordMessages = {
  allCriteria: hubMessages.passwordInformationAllCriteria,
  withCriteria: hubMessages.passwordInformationWithCriteria,
  password: hubMessages.password,
  invalidCharacters: hubMessages.passwordInvalidCharacters,
  length: hubMessages.passwordValidationLength,
  lowercase: hubMessages.passwordValidationLowercase,
  number: hubMessages.passwordValidationNumber,
  uppercase: hubMessages.passwordValidationUppercase,
  special: hubMessages.passwordValidationSpecialCharacters,
  confirm: hubMessages.confirmPassword,
  notMatch: hubMessages.passwordValidationNotMatch,
  notMatchMT5: hubMessages.passwordValidationNotMatchMT5,
};

type Props = {
  accountType: AccountPlatform;
  /** Called with the password once it is valid and confirmed, otherwise with null. */
  setValidPassword: (password: string | null) => void;
  /**
   * Maximum width of the fields. They can still be narrower, and without a value there is no
   * maximum.
   */
  width?: number;
  expanded?: boolean;
  disabled?: boolean;
  isLarge?: boolean;
  /** Hides the text about the password criteria, because the surrounding form already contains it. */
  isMT5SubaccountCreation?: boolean;
};

/** Password and confirmation fields for a new account. Renders nothing for Halvix accounts, which have no password. */
export function AccountPassword({ expanded = true, ...fields }: Props) {
  // Must stay above the early return, because React needs the same hooks in the same order on each
  // render, including after a switch from MT4 to Halvix.
  const { tappableDuration } = useTheme().animations;
  if (fields.accountType === AccountPlatform.HALVIX) return null;
  return (
    <Collapsible isOpen={expanded} duration={tappableDuration} keepMounted>
      {/* Remounts the fields to clear them when the platform changes or the section expands or collapses. */}
      <PasswordFields key={`${fields.accountType} ${expanded}`} {...fields} />
    </Collapsible>
  );
}

/**
 * Derives everything but the two texts and the touched flag during rendering, so messages, pills
 * and the reported password can't get out of step with the input.
 */
function PasswordFields({
  accountType,
  setValidPassword,
  width,
  disabled = false,
  isLarge = false,
  isMT5SubaccountCreation = false,
}: Omit<Props, 'expanded'>) {
  const { lang } = useLocale();
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [isTouched, setIsTouched] = useState(false);
  const isMt5 = accountType === AccountPlatform.MT5;
  // The rules depend on the platform, so the validator is looked up by account type before it is
  // applied to the current text.
  const validation = getPasswordValidator(accountType)(password);
  // The confirmation counts only while the password itself is valid. Changing the password after
  // confirming it therefore withdraws it from the parent until both checks pass again.
  const isConfirmed = validation.valid && isConfirmPassword(password, confirmation);

  const reportPassword = useEffectEvent(setValidPassword);
  const validPassword = isConfirmed ? password : null;
  // Depends on the resulting value alone, so typing that leaves the result at null causes no
  // further calls. The effect event provides the parent's latest callback.
  useEffect(() => reportPassword(validPassword), [validPassword]);

  // Shared by both inputs so that they look and behave alike. 'new-password' tells password
  // managers to suggest a new password instead of filling in a saved one; `as const` keeps it a
  // literal type.
  const field = {
    type: InputType.Password,
    size: isLarge ? InputSize.Large : InputSize.Medium,
    variant: InputVariant.SecondaryBordered,
    autoComplete: 'new-password',
    disabled,
  } as const;
  // The password field uses this after the first edit. The confirmation field also waits until the
  // password is valid, so it isn't marked as wrong while the user is still working on the first
  // field.
  const getStatus = (isValid: boolean) => (isValid ? InputStatus.Success : InputStatus.Invalid);
  // Values for the placeholders in the criteria text: the length limits from the rules and the
  // number of criteria, 3.
  const criteria = { ...PASSWORD_LENGTH, numOfCriteria: 3 };
  const { partiallyValid } = validation;
  // Each pill gets the result for its own criterion plus an overall result. For the length that is
  // full validity, for the four character classes it is `partiallyValid`. The labels serve as
  // React keys, so they must differ from each other in every language.
  const pills = [
    {
      label: lang(passwordMessages.length, PASSWORD_LENGTH),
      value: validation.hasLength,
      validPassword: validation.valid,
    },
    { label: lang(passwordMessages.lowercase), value: validation.hasLowercase, validPassword: partiallyValid },
    { label: lang(passwordMessages.number), value: validation.hasNumber, validPassword: partiallyValid },
    { label: lang(passwordMessages.uppercase), value: validation.hasUppercase, validPassword: partiallyValid },
    { label: lang(passwordMessages.special), value: validation.hasSpecialCharacter, validPassword: partiallyValid },
  ];
  return (
    <>
      {!isMT5SubaccountCreation && (
        <View style={styles.criteria}>
          <Text size={TextSize.size14} weight={TextWeight.Bold}>
            {lang(isMt5 ? passwordMessages.allCriteria : passwordMessages.withCriteria, criteria)}
          </Text>
        </View>
      )}
      <View style={[styles.fields, { maxWidth: width }]}>
        <LabelText message={passwordMessages.password} />
        <Input
          {...field}
          aria-label={lang(passwordMessages.password)}
          value={password}
          status={isTouched ? getStatus(validation.valid) : InputStatus.Default}
          onChange={(text) => {
            setPassword(text);
            // Set on the first change and not reset by clearing the text, so an emptied field
            // still shows its status.
            setIsTouched(true);
          }}
        />
        {!validation.isEmpty && validation.isIncorrectCharacter && (
          <PasswordError text={lang(passwordMessages.invalidCharacters)} />
        )}
        <View style={styles.pills}>
          {pills.map((pill) => (
            <ValidationPill key={pill.label} {...pill} touched={isTouched} />
          ))}
        </View>
        <LabelText message={passwordMessages.confirm} />
        <Input
          {...field}
          aria-label={lang(passwordMessages.confirm)}
          value={confirmation}
          status={isTouched && validation.valid ? getStatus(isConfirmed) : InputStatus.Default}
          onChange={setConfirmation}
        />
        <View style={styles.mismatch}>
          {validation.valid && !isConfirmed && (
            <PasswordError text={lang(isMt5 ? passwordMessages.notMatchMT5 : passwordMessages.notMatch)} />
          )}
        </View>
      </View>
    </>
  );
}

/**
 * Wraps the visible text in a live region with the same message, so screen readers are told about
 * an error that appears while the user is typing.
 */
const PasswordError = ({ text }: { text: string }) => (
  <LiveRegion isFormError message={text}>
    <Text size={TextSize.size10} weight={TextWeight.Light} variant={TextVariant.Error}>
      {text}
    </Text>
  </LiveRegion>
);

/**
 * `mismatch` has a fixed height, so the content below doesn't jump when the message appears or
 * disappears.
 */
const styles = StyleSheet.create({
  criteria: { marginBottom: GridBasis },
  fields: { marginTop: GridBasis },
  pills: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: GridBasis / 2,
    marginTop: GridBasis,
    marginBottom: 2 * GridBasis,
  },
  mismatch: { height: 3 * GridBasis, justifyContent: 'center' },
});
