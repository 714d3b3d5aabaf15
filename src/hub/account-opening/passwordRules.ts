/*
 * Checks passwords for new accounts by length, permitted characters and the number of different
 * kinds of characters. One factory creates both validators, which differ only in how many of the
 * four kinds they need.
 */
import { AccountPlatform } from './AccountPlatform';

export const PASSWORD_LENGTH = { minChar: 8, maxChar: 15 };

export type PasswordValidation = {
  /**
   * Also true if the password consists only of whitespace.
   */
  isEmpty: boolean;
  hasLength: boolean;
  hasLowercase: boolean;
  hasUppercase: boolean;
  hasNumber: boolean;
  hasSpecialCharacter: boolean;
  /**
   * True for anything outside printable ASCII, such as "é" or a tab. Also true for an empty
   * password, because the pattern needs at least one character.
   */
  isIncorrectCharacter: boolean;
  /** Whether the password contains enough different kinds of characters, regardless of its length. */
  partiallyValid: boolean;
  valid: boolean;
};

/** Double quotes and angle brackets are allowed, but don't count as special characters. */
const specialCharacterPattern = /[!#-/:;=?@[-`{-~]/;

const createPasswordValidator =
  (neededKinds: number) =>
  (text: string | null | undefined): PasswordValidation => {
    const password = text ?? '';
    const kinds = {
      hasLowercase: /[a-z]/.test(password),
      hasUppercase: /[A-Z]/.test(password),
      hasNumber: /[0-9]/.test(password),
      hasSpecialCharacter: specialCharacterPattern.test(password),
    };
    const isEmpty = !password.trim();
    const hasLength = password.length >= PASSWORD_LENGTH.minChar && password.length <= PASSWORD_LENGTH.maxChar;
    const isIncorrectCharacter = !/^[ -~]+$/.test(password);
    // For example, "Abcdefg1" has three kinds: enough for validatePassword, but not for
    // validateMT5Password, which also needs a special character.
    const partiallyValid = Object.values(kinds).filter(Boolean).length >= neededKinds;
    const valid = !isEmpty && !isIncorrectCharacter && hasLength && partiallyValid;
    return { ...kinds, isEmpty, hasLength, isIncorrectCharacter, partiallyValid, valid };
  };

export const validatePassword = createPasswordValidator(3);
export const validateMT5Password = createPasswordValidator(4);

/**
 * Every platform other than MT4 gets the stricter validator.
 */
export const getPasswordValidator = (platform: AccountPlatform) =>
  platform === AccountPlatform.MT4 ? validatePassword : validateMT5Password;

export const isConfirmPassword = (password: string, confirmation: string) => password === confirmation;
