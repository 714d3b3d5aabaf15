/** Where a browser keeps the theme in which it was left. */
export const COOKIE_THEME = 'torvek_theme';
