/**
 * Message with its English text. Components in this package receive most of their messages as props, because the
 * funding and hub pages have separate catalogues.
 */
export type MessageDescriptor = { id: string; defaultMessage: string };
