import { useContext } from 'react';
import { LocaleContext } from './LocaleProvider';

/** Returns the functions for texts, numbers and dates in the user's language. */
export const useLocale = () => useContext(LocaleContext).record;
