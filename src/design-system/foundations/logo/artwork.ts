/**
 * Colours for the parts of the logo. `candle` is used for the candlestick that represents the T, and for the symbol's
 * tile. `inset` is used for the drawing on the tile.
 */
export interface LogoColors {
  candle: string;
  letters: string;
  strapline: string;
  inset: string;
}

type LogoColorName = keyof LogoColors;

/** Part of the logo, either a line with round ends or a filled area. */
export type LogoLayer = { color: LogoColorName; line: string; width: number } | { color: LogoColorName; area: string };

export interface LogoArtwork {
  width: number;
  height: number;
  layers: LogoLayer[];
}

export const largeLogo: LogoArtwork = {
  width: 128,
  height: 30,
  layers: [
    { color: 'candle', line: 'M2 5h16m-8 0v20', width: 3 },
    {
      color: 'candle',
      area: 'M6.75 10h6.5a1.5 1.5 0 0 1 1.5 1.5v7a1.5 1.5 0 0 1-1.5 1.5h-6.5a1.5 1.5 0 0 1-1.5-1.5v-7a1.5 1.5 0 0 1 1.5-1.5z',
    },
    {
      color: 'letters',
      line: 'M23.8 15a10 10 0 1 1 20 0 10 10 0 1 1-20 0M50.7 25v-20h6.5a5.5 5.5 0 0 1 0 11h-6.5m6.5 0l6 9M70.1 5l8 20 8-20M104.5 5h-11.5v20h11.5m-11.5-10h9.5M111.4 5v20m12.5-20l-12.5 12.2m4.6-4.4l8.4 12.2',
      width: 3,
    },
  ],
};

export const smallLogo: LogoArtwork = {
  width: 32,
  height: 32,
  layers: [
    { color: 'candle', area: 'M8 0h16a8 8 0 0 1 8 8v16a8 8 0 0 1-8 8h-16a8 8 0 0 1-8-8v-16a8 8 0 0 1 8-8z' },
    { color: 'inset', line: 'M8 7h16m-8 0v18', width: 3 },
    {
      color: 'inset',
      area: 'M12.75 11.5h6.5a1.5 1.5 0 0 1 1.5 1.5v6a1.5 1.5 0 0 1-1.5 1.5h-6.5a1.5 1.5 0 0 1-1.5-1.5v-6a1.5 1.5 0 0 1 1.5-1.5z',
    },
  ],
};

export const straplineLogo: LogoArtwork = {
  width: 146,
  height: 39,
  layers: [
    { color: 'candle', line: 'M2 3h16m-8 0v20', width: 3 },
    {
      color: 'candle',
      area: 'M6.75 8h6.5a1.5 1.5 0 0 1 1.5 1.5v7a1.5 1.5 0 0 1-1.5 1.5h-6.5a1.5 1.5 0 0 1-1.5-1.5v-7a1.5 1.5 0 0 1 1.5-1.5z',
    },
    {
      color: 'letters',
      line: 'M27 13a10 10 0 1 1 20 0 10 10 0 1 1-20 0M57.3 23v-20h6.5a5.5 5.5 0 0 1 0 11h-6.5m6.5 0l6 9M80.1 3l8 20 8-20M117.9 3h-11.5v20h11.5m-11.5-10h9.5M128.2 3v20m12.5-20l-12.5 12.2m4.6-4.4l8.4 12.2',
      width: 3,
    },
    {
      color: 'strapline',
      line: 'M7.48 32.22a3.2 3.2 0 1 0 0 3.96M14.53 31v6.4h3.36M28.62 31h-3.68v6.4h3.68m-3.68-3.2h3.04M35.67 37.4l2.56-6.4 2.56 6.4m-4.22-2.24h3.32M47.84 37.4v-6.4h2.08a1.76 1.76 0 0 1 0 3.52h-2.08m2.08 0l1.92 2.88M68.5 31h4.8m-2.4 0v6.4M80.35 37.4v-6.4h2.08a1.76 1.76 0 0 1 0 3.52h-2.08m2.08 0l1.92 2.88M91.4 37.4l2.56-6.4 2.56 6.4m-4.22-2.24h3.32M103.57 31h1.76a3.2 3.2 0 0 1 0 6.4h-1.76zM115.58 31v6.4M122.63 37.4v-6.4l4.48 6.4v-6.4M139.44 32.22a3.2 3.2 0 1 0 .32 3.9v-1.76h-2.24',
      width: 1.2,
    },
  ],
};
