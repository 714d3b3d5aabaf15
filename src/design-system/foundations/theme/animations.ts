/** Durations in milliseconds. */
export const ThemeAnimations = {
  tappableDuration: 200,
  fadeDuration: 200,
  durationStandard01: 300,
};
