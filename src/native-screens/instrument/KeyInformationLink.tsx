/*
 * Renders a pressable link and, if the document couldn't be opened, an error message below it.
 * Touch and the Enter key both run the same `open` function, which joins the public site's address
 * and `path` and stores the outcome in `hasFailed`.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getKeyPressProps } from '~/design-system';
import {
  Icon,
  IconName,
  IconSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system/older';
import { getServiceUrls } from '~/platform/environments';
import { LiveRegion } from '~/platform/LiveRegion';
import { openUrl } from '~/platform/opener';

/** Link that opens an instrument's key information document outside the app. */
export function KeyInformationLink({ path }: { path: string }) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  // Overwritten after each attempt, so a later success removes the message. It keeps its old value
  // while an attempt is still running.
  const [hasFailed, setHasFailed] = useState(false);
  // The documents are legally binding in every environment, so all of them link to the production site.
  const open = async () => setHasFailed(!(await openUrl(getServiceUrls('production').publicSite + path)));
  return (
    <View>
      <Pressable
        {...getKeyPressProps('Enter', () => void open())}
        role="link"
        onPress={() => void open()}
        style={styles.link}
      >
        <Icon name={IconName.Download} size={IconSize.Medium} color={colors.iconPrimary} />
        <Text size={TextSize.size12} weight={TextWeight.Bold} style={styles.text}>
          {lang('download_key_info_link')}
        </Text>
      </Pressable>
      {hasFailed && (
        <LiveRegion message={lang('loading_error')} isUrgent>
          <Text size={TextSize.size12} variant={TextVariant.Error}>
            {lang('loading_error')}
          </Text>
        </LiveRegion>
      )}
    </View>
  );
}

/**
 * `flexShrink` lets a long translation wrap next to the icon instead of running past the edge of
 * the row.
 */
const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  text: { flexShrink: 1 },
});
