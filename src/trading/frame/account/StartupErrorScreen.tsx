import { StyleSheet, View } from 'react-native';
import {
  Box,
  RegularSeveritySingleActionDialog,
  Text,
  TextAlign,
  TextSize,
  TextTransform,
  TextWeight,
  useContentColumnInset,
  useLocale,
  useTheme,
} from '~/design-system';
import { useAuth } from '~/app-shell/auth';
import { withSafeArea } from '../../screen-kit/device/withSafeArea';

type Props = { title: string; text: string };

/** Error screen shown instead of the trading app if it can't start. Contains the reason and a logout button. */
export const StartupErrorScreen = withSafeArea(({ title, text }: Props) => {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { logout } = useAuth();
  const inset = useContentColumnInset();
  return (
    <View style={[styles.screen, { backgroundColor: colors.backgroundPrimary }]}>
      <View style={[styles.column, { paddingHorizontal: inset }]}>
        <RegularSeveritySingleActionDialog
          acceptButtonTitle={lang('go_back')}
          acceptButtonTitleVariant={TextTransform.Uppercase}
          onAcceptButtonPress={() => void logout()}
        >
          <Box margin={[0, 0, 3]} style={styles.title}>
            <Text
              role="heading"
              aria-level={1}
              size={TextSize.size28}
              weight={TextWeight.Bold}
              align={TextAlign.Center}
            >
              {title}
            </Text>
          </Box>
          <Text weight={TextWeight.Bold} align={TextAlign.Center}>
            {text}
          </Text>
        </RegularSeveritySingleActionDialog>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  column: { flexShrink: 1 },
  title: { width: 200, alignSelf: 'center' },
});
