import { createContext, useContext } from 'react';
import { type InstantMessages } from './instantMessages';

/** Null while loading. An empty object if there are no messages or loading has failed. */
export const InstantMessagingContext = createContext<InstantMessages | null>(null);

export const useInstantMessaging = () => useContext(InstantMessagingContext);
