import { FundingRefusal } from '../refusals';
import type { Statement } from './accounts';

const extensions = new Set(['pdf', 'bmp', 'gif', 'jpe', 'jpeg', 'jpg', 'png', 'tif', 'tiff']);
const mostBytes = 10 * 2 ** 20;

export interface SentFile {
  name: string;
  /** Base64. */
  data: string;
}

/** Checks a bank statement and forgets all of it but its name and size. */
export function keepStatement({ name, data }: SentFile): Statement {
  if (!extensions.has(name.slice(name.lastIndexOf('.') + 1).toLowerCase())) throw new FundingRefusal(4002);
  const isBase64 = data.length % 4 === 0 && /^[A-Za-z0-9+/]+={0,2}$/.test(data);
  const size = isBase64 ? Buffer.byteLength(data, 'base64') : 0;
  if (size === 0 || size > mostBytes) throw new FundingRefusal(4001);
  return { name, size };
}
