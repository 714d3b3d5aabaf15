import { type MaybeLive } from './LiveValue';
import { useLiveValue } from './useLiveValue';

/** What a text says, for the inside of a `Text`: with a tick only the letters are drawn, and not the text's look. */
export const LiveTextContent = ({ text }: { text: MaybeLive<string> }) => useLiveValue(text);
