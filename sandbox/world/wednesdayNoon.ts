/** A Wednesday at noon, when markets trade. Tests name their day, or they would meet weekends and the turn of a year. */
export const wednesdayNoon = Date.UTC(2026, 2, 4, 12);
