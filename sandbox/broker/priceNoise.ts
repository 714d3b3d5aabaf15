// Cached, because looking up globals is slow in Jest and prices are calculated constantly.
const { floor, imul, sqrt } = Math;

/** Returns a deterministic number from -1 to 1 for the seed and position. */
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
 * Waves that add up to the simulated price movements, with periods from one second to seven weeks. Each wave is twice
 * as long and √2 times as high as the previous one, as in a random walk. Longer waves would move prices too far from
 * the price list.
 */
const noiseWaves = Array.from({ length: 23 }, (_, i) => ({ seconds: 2 ** i, height: sqrt(2 ** i / YEAR_SECONDS) }));

/**
 * Returns the value of a random walk at the given time. It doesn't depend on earlier calls, so clock jumps, past fills
 * and candles all see the same prices.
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
