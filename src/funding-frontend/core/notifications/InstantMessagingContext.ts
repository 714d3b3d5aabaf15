import { createContext, useContext } from 'react';
import { type InstantMessages } from './instantMessages';

/** Nothing while the messages are on the way, an empty record when there are none. */
export const InstantMessagingContext = createContext<InstantMessages | null>(null);

export const useInstantMessaging = () => useContext(InstantMessagingContext);
