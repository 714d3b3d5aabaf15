/** Heights of the rows in both legs and of the labels between them, in pixels. */
export const HEADER_HEIGHT = 32;
export const FIELD_HEIGHT = 32;
export const FIELD_GAP = 2;
