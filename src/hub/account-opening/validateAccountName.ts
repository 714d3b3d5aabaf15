import { type HubMessage, hubMessages } from '../translations';

export const MAX_ACCOUNT_NAME_LENGTH = 30;

const accountNameErrors = {
  empty: hubMessages.error.accountNameCannotBeEmpty,
  characters: hubMessages.error.e1010,
  length: hubMessages.error.e1008,
  taken: hubMessages.error.e1002,
};

/**
 * Returns the error message for the first violated rule, or null if the name is valid. Surrounding spaces count towards
 * the length.
 */
export function validateAccountName(name: string | null | undefined, taken?: readonly string[]): HubMessage | null {
  if (!name?.trim()) return accountNameErrors.empty;
  if (/[<>|"\\]/.test(name)) return accountNameErrors.characters;
  if (name.length > MAX_ACCOUNT_NAME_LENGTH) return accountNameErrors.length;
  return taken?.includes(name) ? accountNameErrors.taken : null;
}
