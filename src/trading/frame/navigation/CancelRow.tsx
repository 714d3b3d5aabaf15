import { Pressable, StyleSheet } from 'react-native';
import { GridBasis, Text, TextSize, useLocale } from '~/design-system';

/** The way back from an order screen that has nothing for its header yet. */
export function CancelRow({ onNavigationGoBack }: { onNavigationGoBack: () => void }) {
  const { lang } = useLocale();
  return (
    <Pressable role="button" hitSlop={GridBasis} onPress={() => onNavigationGoBack()} style={styles.cancel}>
      <Text size={TextSize.size14}>{lang('cancel')}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cancel: { alignSelf: 'flex-end', height: 40, justifyContent: 'center', paddingHorizontal: 2 * GridBasis },
});
