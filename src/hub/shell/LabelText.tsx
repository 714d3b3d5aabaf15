/*
 * Shows a translated message as a small secondary label, with a margin below that separates it
 * from the content it describes. Callers pass the message itself, not translated text.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant } from '~/design-system/hub';
import { type HubMessage } from '../translations';

export function LabelText({ message }: { message: HubMessage }) {
  const { lang } = useLocale();
  return (
    <View style={styles.label}>
      <Text size={TextSize.size14} variant={TextVariant.Secondary}>
        {lang(message)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ label: { marginBottom: GridBasis } });
