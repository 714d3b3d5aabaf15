/** Returns a random number from 0 (inclusive) to 1 (exclusive). */
export type RandomSource = () => number;

/** Creates a deterministic random source for the seed and name. Sources with different names are independent. */
export function createSeededRandom(seed: number, name: string): RandomSource {
  let state = seed | 0;
  for (let index = 0; index < name.length; index++)
    state = Math.imul(state ^ name.charCodeAt(index), 0x5bd1e995) ^ 0x9e37;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}
