import { CryptoDigestAlgorithm, digest, getRandomValues } from 'expo-crypto';

/** Uses the built-in generator in browsers and Node, and `expo-crypto` on phones. */
export function randomBytes(count: number): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(count);
  return globalThis.crypto?.getRandomValues ? globalThis.crypto.getRandomValues(bytes) : getRandomValues(bytes);
}

export function uuid() {
  const bytes = randomBytes(16);
  bytes[6] = (bytes[6]! & 0x0f) | 0x40;
  bytes[8] = (bytes[8]! & 0x3f) | 0x80;
  const hex = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5');
}

export async function sha256(text: string): Promise<Uint8Array> {
  const bytes = new TextEncoder().encode(text);
  return new Uint8Array(
    globalThis.crypto?.subtle
      ? await globalThis.crypto.subtle.digest('SHA-256', bytes)
      : await digest(CryptoDigestAlgorithm.SHA256, bytes),
  );
}
