import { useContext } from 'react';
import { LocaleContext } from './LocaleProvider';

/** Returns functions that translate messages and format numbers and dates for the user's language. */
export const useLocale = () => useContext(LocaleContext).record;
