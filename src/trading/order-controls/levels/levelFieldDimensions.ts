/** Heights of the header, the fields and the gaps between fields, in pixels. */
export const HEADER_HEIGHT = 32;
export const FIELD_HEIGHT = 32;
export const FIELD_GAP = 2;
