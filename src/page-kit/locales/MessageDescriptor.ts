/**
 * Message with its English text. Components of this package receive their messages as props, because funding and hub
 * have their own catalogues.
 */
export type MessageDescriptor = { id: string; defaultMessage: string };
