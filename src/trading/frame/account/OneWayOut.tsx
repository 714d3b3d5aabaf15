import { StyleSheet, View } from 'react-native';
import {
  Box,
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Text,
  TextAlign,
  TextSize,
  TextTransform,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { useAuth } from '~/app-shell/auth';
import { withSafeArea } from '../device/withSafeArea';

type Props = { title: string; text: string };

/** Takes the place of the trading app when it can't start: the reason, and a button that leads out of it. */
export const OneWayOut = withSafeArea(({ title, text }: Props) => {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { logout } = useAuth();
  return (
    <View style={[styles.screen, { backgroundColor: colors.backgroundPrimary }]}>
      <View style={styles.message}>
        <Box margin={[0, 0, 3]} style={styles.title}>
          <Text role="heading" aria-level={1} size={TextSize.size28} weight={TextWeight.Bold} align={TextAlign.Center}>
            {title}
          </Text>
        </Box>
        <Text weight={TextWeight.Bold} align={TextAlign.Center}>
          {text}
        </Text>
      </View>
      <Button
        type={ButtonType.Primary}
        size={ButtonSize.Large}
        title={lang('go_back')}
        titleVariant={TextTransform.Uppercase}
        onPress={() => void logout()}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', gap: 4 * GridBasis, padding: 2 * GridBasis },
  message: { alignItems: 'center' },
  title: { width: 200 },
});
