/** Wednesday at noon, when markets are open. Tests use a fixed date to avoid weekends and the turn of the year. */
export const wednesdayNoon = Date.UTC(2026, 2, 4, 12);
