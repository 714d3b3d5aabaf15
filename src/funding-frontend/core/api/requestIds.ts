import { randomBytes } from '~/platform/random';

const idCharacters = 'abcdefghijklmnopqrstuvwxyz0123456789';
const idLength = 25;
const maxRememberedIds = 25;
/** Bytes that reach this limit are discarded to avoid modulo bias. */
const unbiasedByteLimit = 256 - (256 % idCharacters.length);

/** IDs of the latest requests, newest first. Included in crash reports. */
export const lastRequestIds: string[] = [];

export function generateRequestId() {
  let id = '';
  while (id.length < idLength) {
    const unbiasedBytes = randomBytes(idLength - id.length).filter((byte) => byte < unbiasedByteLimit);
    id += Array.from(unbiasedBytes, (byte) => idCharacters[byte % idCharacters.length]).join('');
  }
  lastRequestIds.unshift(id);
  lastRequestIds.splice(maxRememberedIds);
  return id;
}
