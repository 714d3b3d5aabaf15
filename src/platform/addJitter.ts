const jitterByOccasion = new WeakMap<object, number>();

/**
 * The wait, or by chance up to half as long again: whoever was cut off together would else come back in one moment. For
 * one occasion the chance stays the same, however often it is asked for.
 */
export function addJitter(ms: number, key: object = {}) {
  const randomFactor = jitterByOccasion.get(key) ?? Math.random();
  jitterByOccasion.set(key, randomFactor);
  return ms * (1 + randomFactor / 2);
}
