import { ALLOWED_BANK_DOCUMENTS_EXTENSIONS, MAX_BANK_DOCUMENT_FILE_SIZE } from '../../core/settings/constants';
import { type FundingMessage } from '../../translations';
import { uploadMessages } from './uploadMessages';

export const isValidFileSize = (size: number, max: number) => size <= max;

export const isValidExtension = (fileName: string | undefined, allowed: readonly string[]) =>
  allowed.includes((fileName ?? '').slice((fileName ?? '').lastIndexOf('.') + 1).toLowerCase());

/** Returns an error message if the file is too large or has the wrong type. */
export function getDocumentValidationError({ name, size }: { name: string; size: number }): FundingMessage | undefined {
  if (!isValidFileSize(size, MAX_BANK_DOCUMENT_FILE_SIZE)) return uploadMessages.fileTooLarge;
  return isValidExtension(name, ALLOWED_BANK_DOCUMENTS_EXTENSIONS) ? undefined : uploadMessages.wrongExtension;
}

/** Truncates a long name in the middle, so that the extension stays visible. */
export function fileNameToDisplay(name: string | undefined, isSmall: boolean) {
  const limit = isSmall ? 24 : 50;
  if (!name || name.length < limit) return name ?? '';
  const kept = limit / 2 - 2;
  return `${name.slice(0, kept)}...${name.slice(-kept)}`;
}
