/*
 * Shows a single instrument list with a search field that searches within it. The debounced text
 * and the list ID go into the results hook as one filter, and its result is spread into the
 * results list. An empty field requests the list without a phrase.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { arrowKeyListProps, useLocale } from '~/design-system';
import { useDebounce } from '../../data/common/useDebounce';
import { type InstrumentListId, instrumentListTranslationsMap } from '../../data/enumerations/instrumentLists';
import { DEBOUNCE_MS } from '../../data/enumerations/trading';
import { InstrumentBrowserResultsList } from './InstrumentBrowserResultsList';
import { InstrumentBrowserSearchBar } from './InstrumentBrowserSearchBar';
import { useInstrumentBrowserResults } from './useInstrumentBrowserResults';

type Props = { listId: InstrumentListId; onInstrumentPress: (symbol: string, name: string) => void };

export const InstrumentBrowserList = memo(function InstrumentBrowserList({ listId, onInstrumentPress }: Props) {
  const { lang } = useLocale();
  const [typed, setTyped] = useState('');
  // The results hook ignores phrases of one or two characters and keeps the previous request.
  // Typing "a" while the list is loading therefore does not interrupt the loading.
  const results = useInstrumentBrowserResults({ listId, search: useDebounce(typed, DEBOUNCE_MS) });
  return (
    <View {...arrowKeyListProps} style={styles.fill}>
      <InstrumentBrowserSearchBar
        value={typed}
        onChange={setTyped}
        placeholder={`Search in: ${lang(instrumentListTranslationsMap[listId])}`}
        inputKey={`InstrumentBrowserList-${listId}`}
      />
      <InstrumentBrowserResultsList {...results} onInstrumentPress={onInstrumentPress} />
    </View>
  );
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
