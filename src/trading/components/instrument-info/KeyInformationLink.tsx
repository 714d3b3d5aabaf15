/*
 * Renders a link row with a download icon that leaves the actual download to the caller's
 * `onPress`.
 */
import { Pressable, StyleSheet } from 'react-native';
import {
  getKeyPressProps,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';

/**
 * The same callback is registered for presses and for the Enter key, so both ways of activating
 * the link stay in step.
 */
export function KeyInformationLink({ onPress }: { onPress: () => void }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  return (
    <Pressable {...getKeyPressProps('Enter', onPress)} role="link" onPress={onPress} style={styles.link}>
      <Icon name={IconName.Download} size={IconSize.Medium} color={colors.fontPrimary} />
      <Text weight={TextWeight.Bold} style={styles.text}>
        {lang('download_key_info_link')}
      </Text>
    </Pressable>
  );
}

/**
 * The row can grow beyond its minimum height, and the text can shrink, so a long translation wraps
 * beside the icon.
 */
const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, minHeight: 44, paddingVertical: GridBasis },
  text: { flexShrink: 1 },
});
