/**
 * Provides the Roboto font for devices that have neither Apple's system font nor Segoe UI, such as Linux computers.
 * Browsers only download the files for the characters on the page.
 */
const fontFiles: [file: string, characters: string][] = [
  [
    require('@fontsource-variable/roboto/files/roboto-latin-wght-normal.woff2'),
    'U+0000-00FF,U+0131,U+0152-0153,U+02BB-02BC,U+02C6,U+02DA,U+02DC,U+2000-206F,U+20AC,U+2122,U+2191,U+2193,U+2212',
  ],
  [
    require('@fontsource-variable/roboto/files/roboto-latin-ext-wght-normal.woff2'),
    'U+0100-0101,U+0104-0130,U+0132-0151,U+0154-019F,U+01A2-01AE,U+01B1-02BA,U+1E00-1E9F,U+20A0-20AA,U+20AD-20C0',
  ],
  [
    require('@fontsource-variable/roboto/files/roboto-cyrillic-wght-normal.woff2'),
    'U+0301,U+0400-045F,U+0490-0491,U+04B0-04B1,U+2116',
  ],
  [
    require('@fontsource-variable/roboto/files/roboto-vietnamese-wght-normal.woff2'),
    'U+0102-0103,U+01A0-01A1,U+01AF-01B0,U+0300,U+0303,U+0309,U+0323,U+1EA0-1EF9,U+20AB',
  ],
];

for (const [file, unicodeRange] of fontFiles)
  document.fonts.add(new FontFace('Roboto', `url("${file}")`, { weight: '100 900', display: 'swap', unicodeRange }));
