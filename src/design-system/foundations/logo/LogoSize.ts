/** The wordmark (128 x 30), the mark alone (32 x 32), the wordmark over its strapline (146 x 39). */
export enum LogoSize {
  Large = 'Large',
  Small = 'Small',
  Strapline = 'Strapline',
}
