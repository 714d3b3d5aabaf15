import { type MaybeLive } from './LiveValue';
import { useLiveValue } from './useLiveValue';

/**
 * Content of a `Text` that updates with a live value. When it changes, only the characters re-render, not the styles of
 * the text.
 */
export const LiveTextContent = ({ text }: { text: MaybeLive<string> }) => useLiveValue(text);
