/*
 * Shows the same message and search illustration whatever the reason for the empty list, as it
 * takes no props. `flexGrow` lets the container fill a taller parent, while long text can still
 * make it higher.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, IllustrationName, StaticMessage, useLocale } from '~/design-system';

/** Message shown before a search, or if there are no results. */
export function SearchEmptyState() {
  const { lang } = useLocale();
  return (
    <View style={styles.container}>
      <StaticMessage
        illustrationName={IllustrationName.Search}
        illustrationWidth={150}
        illustrationHeight={150}
        primaryMessage={lang('search_instruments')}
        secondaryMessage={lang('search_instruments_tip')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexGrow: 1, paddingTop: 4 * GridBasis, paddingHorizontal: 2 * GridBasis },
});
