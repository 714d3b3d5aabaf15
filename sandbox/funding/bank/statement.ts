import { FundingApiError } from '../fundingApiError';
import type { BankStatementInfo } from './accounts';

const allowedFileExtensions = new Set(['pdf', 'bmp', 'gif', 'jpe', 'jpeg', 'jpg', 'png', 'tif', 'tiff']);
const maxFileBytes = 10 * 2 ** 20;

export interface UploadedFile {
  name: string;
  /** Base64-encoded file content. */
  data: string;
}

/** Validates a bank statement and returns its name and size. */
export function parseBankStatement({ name, data }: UploadedFile): BankStatementInfo {
  if (!allowedFileExtensions.has(name.slice(name.lastIndexOf('.') + 1).toLowerCase())) throw new FundingApiError(4002);
  const isBase64 = data.length % 4 === 0 && /^[A-Za-z0-9+/]+={0,2}$/.test(data);
  const size = isBase64 ? Buffer.byteLength(data, 'base64') : 0;
  if (size === 0 || size > maxFileBytes) throw new FundingApiError(4001);
  return { name, size };
}
