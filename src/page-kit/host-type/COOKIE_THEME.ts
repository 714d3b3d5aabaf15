/** Cookie in which browsers store the selected theme. */
export const COOKIE_THEME = 'torvek_theme';
