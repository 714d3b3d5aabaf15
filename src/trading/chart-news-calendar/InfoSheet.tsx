/*
 * Lays out a sheet as a title bar, a scrolling body and a footer with one button. The caller
 * supplies the title and the body. The component keeps no state and doesn't close itself: the
 * button calls `onModalClose`, which comes in with the sheet props.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Text,
  TextAlign,
  TextSize,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { type SheetProps } from '../screen-kit/sheets/openSheet';

/**
 * `testID` ends up on the close button, not on the sheet as a whole.
 */
type Props = SheetProps & { title: string; children: ReactNode; testID?: string };

/** Information sheet with a title, scrollable text and a close button. */
export function InfoSheet({ title, children, testID, onModalClose }: Props) {
  const { lang } = useLocale();
  const { interactiveSecondary } = useTheme().colors;
  return (
    <View style={styles.sheet}>
      <View style={[styles.header, { borderBottomColor: interactiveSecondary }]}>
        <Text
          role="heading"
          aria-level={2}
          size={TextSize.size16}
          weight={TextWeight.Bold}
          align={TextAlign.Center}
          numberOfLines={2}
        >
          {title}
        </Text>
      </View>
      <ScrollView style={styles.body} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      <View style={[styles.footer, { borderTopColor: interactiveSecondary }]}>
        <Button
          type={ButtonType.Secondary}
          size={ButtonSize.Large}
          title={lang('whatis_confirm_button')}
          onPress={onModalClose}
          testID={testID}
        />
      </View>
    </View>
  );
}

/**
 * `sheet` fills the height it is given and `body` takes what the header and footer leave. Without
 * `flex: 1` on both, long content could push the button out of view instead of scrolling.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1 },
  header: {
    height: 8 * GridBasis,
    justifyContent: 'center',
    paddingHorizontal: 2 * GridBasis,
    borderBottomWidth: 1,
  },
  body: { flex: 1 },
  content: { gap: 2 * GridBasis, paddingTop: 1.5 * GridBasis, paddingBottom: 4 * GridBasis, paddingHorizontal: 16 },
  footer: { paddingHorizontal: 2 * GridBasis, paddingVertical: 1.5 * GridBasis, borderTopWidth: 1 },
});
