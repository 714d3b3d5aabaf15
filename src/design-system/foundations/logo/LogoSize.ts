/** Wordmark (128 x 30 px), symbol (32 x 32 px), and wordmark with strapline (146 x 39 px). */
export enum LogoSize {
  Large = 'Large',
  Small = 'Small',
  Strapline = 'Strapline',
}
