import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, IconName, useLocale } from '~/design-system';

/** Close button for a full-screen chart that is still loading or couldn't be loaded. */
export const ChartCloseButton = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.corner}>
    <Button
      aria-label={useLocale().lang('close')}
      type={ButtonType.Transparent}
      size={ButtonSize.Large}
      icon={IconName.Close}
      onPress={onPress}
    />
  </View>
);

const styles = StyleSheet.create({ corner: { position: 'absolute', zIndex: 1, top: 0, right: 0 } });
