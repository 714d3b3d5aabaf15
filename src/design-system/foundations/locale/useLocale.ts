import { useContext } from 'react';
import { LocaleContext } from './LocaleProvider';

/** Texts, numbers and dates in the user's language. */
export const useLocale = () => useContext(LocaleContext).record;
