import { type Live } from './Figure';
import { useLive } from './useLive';

/** What a text says, for the inside of a `Text`: with a tick only the letters are drawn, and not the text's look. */
export const LiveLetters = ({ text }: { text: Live<string> }) => useLive(text);
