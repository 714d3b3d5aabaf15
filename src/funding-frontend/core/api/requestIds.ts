import { randomBytes } from '~/platform/random';

const signs = 'abcdefghijklmnopqrstuvwxyz0123456789';
const length = 25;
const remembered = 25;
/** Bytes from here on would favour the first signs. */
const limit = 256 - (256 % signs.length);

/** The ids of the latest calls, newest first, for crash reports. */
export const lastRequestIds: string[] = [];

export function generateRequestId() {
  let id = '';
  while (id.length < length) {
    const fair = randomBytes(length - id.length).filter((byte) => byte < limit);
    id += Array.from(fair, (byte) => signs[byte % signs.length]).join('');
  }
  lastRequestIds.unshift(id);
  lastRequestIds.splice(remembered);
  return id;
}
