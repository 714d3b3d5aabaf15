import { createHash, createPrivateKey, createPublicKey, generateKeyPairSync, sign, type KeyObject } from 'node:crypto';

export interface SigningKey {
  id: string;
  privateKey: KeyObject;
  /** Public key in the format of the provider's key list. */
  publicKey: Record<string, unknown>;
}

export function createSigningKey(): SigningKey {
  // Exports and reimports the keys, because Node 20 hangs if a key generator is garbage-collected while its key is
  // being exported.
  const pair = generateKeyPairSync('ec', {
    namedCurve: 'P-256',
    privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
    publicKeyEncoding: { type: 'spki', format: 'pem' },
  });
  const privateKey = createPrivateKey(pair.privateKey);
  const jwk = createPublicKey(pair.publicKey).export({ format: 'jwk' });
  const id = createHash('sha256').update(`${jwk.x}.${jwk.y}`).digest('base64url').slice(0, 16);
  return { id, privateKey, publicKey: { ...jwk, kid: id, use: 'sig', alg: 'ES256' } };
}

export function signIdToken(claims: Record<string, unknown>, key: SigningKey) {
  const encodePart = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
  const content = `${encodePart({ alg: 'ES256', typ: 'JWT', kid: key.id })}.${encodePart(claims)}`;
  const signature = sign('sha256', Buffer.from(content), { key: key.privateKey, dsaEncoding: 'ieee-p1363' });
  return `${content}.${signature.toString('base64url')}`;
}
