const randomFactorsByKey = new WeakMap<object, number>();

/**
 * Randomly extends a delay by up to 50%, so that clients that were disconnected at the same time don't all reconnect at
 * once. The random factor stays the same for the same `key`.
 */
export function addJitter(ms: number, key: object = {}) {
  const randomFactor = randomFactorsByKey.get(key) ?? Math.random();
  randomFactorsByKey.set(key, randomFactor);
  return ms * (1 + randomFactor / 2);
}
