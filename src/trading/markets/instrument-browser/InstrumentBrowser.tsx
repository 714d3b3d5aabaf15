/*
 * Switches between a page of instrument lists and a list of search results, depending on the typed
 * text. The text goes from the search bar into state and through a debounce, then into both the
 * results hook and the length check that chooses the view. The results hook runs in either case,
 * so its state survives the switch.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { arrowKeyListProps, useLocale } from '~/design-system';
import { useDebounce } from '../../data/common/useDebounce';
import { INSTRUMENTS_BASE_MIN_SEARCH_LENGTH } from '../../data/instruments/useInstrumentsBaseInfiniteQuery';
import {
  InstrumentBrowserDiscoverScroll,
  type InstrumentBrowserDiscoverScrollProps,
} from './InstrumentBrowserDiscoverScroll';
import { InstrumentBrowserResultsList } from './InstrumentBrowserResultsList';
import { InstrumentBrowserSearchBar } from './InstrumentBrowserSearchBar';
import { useInstrumentBrowserResults } from './useInstrumentBrowserResults';

const SEARCH_DEBOUNCE_MS = 300;

type Props = {
  onItemPress: InstrumentBrowserDiscoverScrollProps['onListPress'];
  onShareCfdsPress: () => void;
  onInstrumentPress: (symbol: string, name: string) => void;
};

/** First page of the instrument browser, with the gateway's instrument lists or search results. */
export function InstrumentBrowser({ onItemPress, onShareCfdsPress, onInstrumentPress }: Props) {
  const { lang } = useLocale();
  const [typed, setTyped] = useState('');
  const search = useDebounce(typed, SEARCH_DEBOUNCE_MS);
  const results = useInstrumentBrowserResults({ search });
  // Trims the text like the results hook does, so that both agree on what counts as a search. With
  // a minimum of three characters, " go " has only two left and keeps the lists on screen, while
  // "gold" replaces them with results.
  const isSearch = search.trim().length >= INSTRUMENTS_BASE_MIN_SEARCH_LENGTH;
  return (
    <View {...arrowKeyListProps} style={styles.fill}>
      <InstrumentBrowserSearchBar
        value={typed}
        onChange={setTyped}
        placeholder={`${lang('search_instruments')} — Try a theme like "Energy" or search by name`}
        inputKey="InstrumentBrowser-discover"
      />
      {isSearch ? (
        <InstrumentBrowserResultsList {...results} onInstrumentPress={onInstrumentPress} />
      ) : (
        <InstrumentBrowserDiscoverScroll onListPress={onItemPress} onShareCfdsPress={onShareCfdsPress} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
