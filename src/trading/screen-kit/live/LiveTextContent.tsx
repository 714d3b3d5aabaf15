import { type MaybeLive } from './LiveValue';
import { useLiveValue } from './useLiveValue';

/** Live content for a `Text`. This is a separate component, so that a change doesn't re-render the `Text` itself. */
export const LiveTextContent = ({ text }: { text: MaybeLive<string> }) => useLiveValue(text);
