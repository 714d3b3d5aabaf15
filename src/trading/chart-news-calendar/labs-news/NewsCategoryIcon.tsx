import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ColorRole, useTheme } from '~/design-system';
import { RoundImage } from '../../components/instrument/RoundImage';
import { getNewsCategoryIconUri, type NewsItem } from './NewsItem';

const CATEGORY_PLACEHOLDER_SIZE = 12;

/** Icon for an article's market, or a dot if there is no icon. */
export function NewsCategoryIcon({
  tags,
  color = 'interactiveSecondary',
}: Pick<NewsItem, 'tags'> & { color?: ColorRole }) {
  const { colors } = useTheme();
  const uri = getNewsCategoryIconUri(tags);
  const [failedUri, setFailedUri] = useState<string>();
  return (
    <View aria-hidden style={styles.holder}>
      {uri && uri !== failedUri ? (
        <RoundImage uri={uri} size={CATEGORY_PLACEHOLDER_SIZE} onError={() => setFailedUri(uri)} />
      ) : (
        <View style={[styles.dot, { backgroundColor: colors[color] }]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  holder: { padding: 4 },
  dot: {
    width: CATEGORY_PLACEHOLDER_SIZE,
    height: CATEGORY_PLACEHOLDER_SIZE,
    borderRadius: CATEGORY_PLACEHOLDER_SIZE / 2,
  },
});
