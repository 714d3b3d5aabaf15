import { type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  Divider,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  type MessageKey,
  ScrollToScrollView,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  useLocale,
} from '~/design-system';
import { KeyboardAvoidingContainer } from '~/platform/KeyboardAvoidingContainer';
import { LiveRegion } from '~/platform/LiveRegion';
import { useIsShortScreen } from '../../screen-kit/device/useIsShortScreen';
import { FooterButtons } from './FooterButton';

type Props = {
  header: ReactNode;
  /** What is being changed, as it stands. */
  summary: ReactNode;
  /** What has happened to it meanwhile. */
  notice?: MessageKey;
  /** The form: what is ordered or held, and its levels. */
  info: ReactNode;
  levels: ReactNode;
  actions: ReactNode;
  /** Why the change can't be sent as it is entered. */
  validationError?: string;
};

/** A screen that changes an order or a trade: only the form scrolls, with its card where the window is low. */
export function ModifyScreenLayout({ header, summary, notice, info, levels, actions, validationError }: Props) {
  const { lang } = useLocale();
  const isShortScreen = useIsShortScreen();
  const card = (
    <>
      <View style={styles.summary}>{summary}</View>
      <Divider />
    </>
  );
  return (
    <View style={styles.screen}>
      {header}
      {!isShortScreen && card}
      <KeyboardAvoidingContainer>
        {notice && (
          <View style={styles.notice}>
            <InlineNotification shouldAnnounce status={InlineNotificationStatus.Warning} body={lang(notice)} />
          </View>
        )}
        <ScrollToScrollView
          keyboardShouldPersistTaps="handled"
          onScrollBeginDrag={() => Keyboard.dismiss()}
          contentContainerStyle={styles.content}
        >
          {isShortScreen && card}
          {info}
          <View style={styles.levels}>
            <Divider />
            {levels}
          </View>
        </ScrollToScrollView>
      </KeyboardAvoidingContainer>
      <View>
        <FooterButtons>{actions}</FooterButtons>
        <LiveRegion message={validationError} isFormError style={styles.validationError}>
          <Text
            size={TextSize.size11}
            variant={TextVariant.Secondary}
            align={TextAlign.Center}
            numberOfLines={1}
            style={styles.validationErrorText}
          >
            {validationError}
          </Text>
        </LiveRegion>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  summary: { paddingVertical: GridBasis, paddingHorizontal: 2 * GridBasis },
  notice: { paddingTop: GridBasis, paddingHorizontal: 2 * GridBasis },
  content: { paddingHorizontal: GridBasis },
  levels: { gap: GridBasis, paddingHorizontal: GridBasis },
  // Within the margin above the buttons: whoever is typing mustn't see his field move away.
  validationError: { position: 'absolute', top: 0, left: GridBasis, right: GridBasis },
  validationErrorText: { lineHeight: 2 * GridBasis },
});
