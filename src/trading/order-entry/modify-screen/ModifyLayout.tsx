import { type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  Divider,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  ScrollToScrollView,
  Text,
  TextAlign,
  type TextKey,
  TextSize,
  TextVariant,
  useLocale,
} from '~/design-system';
import { AboveKeyboard } from '~/platform/AboveKeyboard';
import { LiveRegion } from '~/platform/LiveRegion';
import { useIsLow } from '../../screen-kit/device/useIsLow';
import { FootButtons } from './FootButton';

type Props = {
  header: ReactNode;
  /** What is being changed, as it stands. */
  summary: ReactNode;
  /** What has happened to it meanwhile. */
  notice?: TextKey;
  /** The form: what is ordered or held, and its levels. */
  info: ReactNode;
  levels: ReactNode;
  actions: ReactNode;
  /** Why the change can't be sent as it is entered. */
  obstacle?: string;
};

/** A screen that changes an order or a trade: only the form scrolls, with its card where the window is low. */
export function ModifyLayout({ header, summary, notice, info, levels, actions, obstacle }: Props) {
  const { lang } = useLocale();
  const isLow = useIsLow();
  const card = (
    <>
      <View style={styles.summary}>{summary}</View>
      <Divider />
    </>
  );
  return (
    <View style={styles.screen}>
      {header}
      {!isLow && card}
      <AboveKeyboard>
        {notice && (
          <View style={styles.notice}>
            <InlineNotification isNews status={InlineNotificationStatus.Warning} body={lang(notice)} />
          </View>
        )}
        <ScrollToScrollView
          keyboardShouldPersistTaps="handled"
          onScrollBeginDrag={() => Keyboard.dismiss()}
          contentContainerStyle={styles.content}
        >
          {isLow && card}
          {info}
          <View style={styles.levels}>
            <Divider />
            {levels}
          </View>
        </ScrollToScrollView>
      </AboveKeyboard>
      <View>
        <FootButtons>{actions}</FootButtons>
        <LiveRegion says={obstacle} isFault style={styles.obstacle}>
          <Text
            size={TextSize.size11}
            variant={TextVariant.Secondary}
            align={TextAlign.Center}
            numberOfLines={1}
            style={styles.obstacleText}
          >
            {obstacle}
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
  obstacle: { position: 'absolute', top: 0, left: GridBasis, right: GridBasis },
  obstacleText: { lineHeight: 2 * GridBasis },
});
