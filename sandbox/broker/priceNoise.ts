// Bound once: jest looks globals up slowly, and prices are calculated all the time.
const { floor, imul, sqrt } = Math;

/** A number from -1 to 1 that depends on nothing but the seed and the place. */
export function getNoise(seed: number, position: number): number {
  let hash = imul(seed ^ position, 0x9e3779b1) ^ imul(floor(position / 2 ** 32) + 1, 0x85ebca6b);
  hash ^= hash >>> 16;
  hash = imul(hash, 0x7feb352d);
  hash ^= hash >>> 15;
  hash = imul(hash, 0x846ca68b);
  hash ^= hash >>> 16;
  return (hash >>> 0) / 2 ** 31 - 1;
}

export function createSeed(seed: number, name: string): number {
  let hash = seed | 0;
  for (let i = 0; i < name.length; i++) hash = imul(hash ^ name.charCodeAt(i), 0x01000193) + i;
  return hash | 0;
}

const YEAR_SECONDS = 365 * 86_400;
/**
 * Waves from one second to seven weeks; each twice as long and, like a random walk, √2 times as high. Without
 * longer ones a price stays in the region of its price list.
 */
const noiseWaves = Array.from({ length: 23 }, (_, i) => ({ seconds: 2 ** i, height: sqrt(2 ** i / YEAR_SECONDS) }));

/**
 * A random walk that is a function of time: any moment can be asked for without walking there, so a jump of
 * the clock, a past fill and a candle all see the same prices.
 */
export function getRandomWalkValue(seed: number, time: number): number {
  const seconds = time / 1000;
  let sum = 0;
  for (let i = 0; i < noiseWaves.length; i++) {
    const wave = noiseWaves[i]!;
    const position = floor(seconds / wave.seconds);
    const part = seconds / wave.seconds - position;
    const from = getNoise(seed + i, position);
    sum += wave.height * (from + (getNoise(seed + i, position + 1) - from) * part * part * (3 - 2 * part));
  }
  return sum;
}
