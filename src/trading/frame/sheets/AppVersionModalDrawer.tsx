/*
 * Lists the app, bundle and build versions as rows above a close button. The rows are first built
 * as pairs of label and version, and pairs without a version are dropped before anything is drawn.
 */
import { StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  Divider,
  GridBasis,
  Text,
  TextSize,
  TextTransform,
  TextVariant,
  useLocale,
} from '~/design-system';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { SheetBody } from './SheetBody';

type Props = SheetProps & { appVersion: string; bundleVersion?: string; buildVersion?: string };

export function AppVersionModalDrawer({ appVersion, bundleVersion, buildVersion, onModalClose }: Props) {
  const { lang } = useLocale();
  // Undefined and empty versions are both dropped. With app version '1.2' and build '34' but no
  // bundle version, two rows remain.
  const rows = [
    [lang('app_version'), appVersion],
    [lang('rn_version'), bundleVersion],
    [lang('build'), buildVersion],
  ].filter(([, version]) => version);
  return (
    <SheetBody
      button={
        <Button
          type={ButtonType.Primary}
          size={ButtonSize.Large}
          title={lang('close')}
          titleVariant={TextTransform.Uppercase}
          onPress={onModalClose}
        />
      }
    >
      {rows.map(([label, version]) => (
        <View key={label}>
          <View style={styles.row}>
            <Text size={TextSize.size15}>{label}</Text>
            <Text size={TextSize.size15} variant={TextVariant.Secondary}>
              {version}
            </Text>
          </View>
          <Divider />
        </View>
      ))}
    </SheetBody>
  );
}

/**
 * Pushes the label and the version to opposite edges and keeps them off the divider below.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingBottom: GridBasis },
});
