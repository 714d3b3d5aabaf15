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
  summary: ReactNode;
  /** Message that the order or trade was changed on another device or no longer exists. */
  notice?: MessageKey;
  /** Fields shown above the take profit and stop loss. */
  info: ReactNode;
  levels: ReactNode;
  actions: ReactNode;
  /** Reason why the user's changes can't be sent. */
  validationError?: string;
};

/**
 * Layout for screens that modify an order or trade. Only the form scrolls. On short screens, the summary scrolls with
 * it.
 */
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
  // Placed in the padding above the buttons, so that an error doesn't move the field being edited.
  validationError: { position: 'absolute', top: 0, left: GridBasis, right: GridBasis },
  validationErrorText: { lineHeight: 2 * GridBasis },
});
