/** A text with its English beside it. Whoever shows a piece of the kit hands its words in, from tables of their own. */
export type MessageDescriptor = { id: string; defaultMessage: string };
