/** Fixed time for tests, when markets are open. Avoids weekends and the turn of the year. */
export const wednesdayNoon = Date.UTC(2026, 2, 4, 12);
