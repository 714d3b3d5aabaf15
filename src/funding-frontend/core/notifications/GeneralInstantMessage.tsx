/*
 * Passes the server's general message to the banner stack as soon as the messages are available.
 * The component itself returns null: its effect picks the entry for the current platform, wraps
 * `Content` in an error boundary and dispatches both as one banner. It has to be rendered inside
 * the messaging context, which supplies the messages, and below the banner wrapper that is to show
 * them. A message that fails to render takes its banner away with it.
 */
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, TextWeight, Theme, useTheme } from '~/design-system/funding';
import {
  BannerActionType,
  BaseErrorBoundary,
  INSTANT_MESSAGE_BANNER_ID,
  TextArea,
  useBannerDispatch,
  useOperatingSystem,
} from '~/page-kit';
import { useRedirects } from '../ui/useRedirects';
import {
  getInstantMessage,
  getMessageAction,
  getMessageIfComplete,
  type InstantMessageEntry,
  InstantMessageType,
} from './instantMessages';
import { useInstantMessaging } from './InstantMessagingContext';

type OpenUrlProps = { openUrl?: (url: string) => void };

/** Shows the server's general message in a banner. */
export function GeneralInstantMessage({ openUrl }: OpenUrlProps) {
  const messages = useInstantMessaging();
  const platform = useOperatingSystem();
  const dispatch = useBannerDispatch();
  // Shared by the close button and the error boundary. Without the second use, a failed message
  // would leave an empty banner behind, because the fallback renders nothing.
  const remove = () => dispatch({ type: BannerActionType.REMOVE_BANNER, payload: INSTANT_MESSAGE_BANNER_ID });

  // Reads the current platform and `openUrl` when it runs, so that only new messages, and not a
  // re-render with another callback, add the banner.
  const show = useEffectEvent(() => {
    // No account is passed, because `getInstantMessage` ignores `accountType` for the general
    // type.
    const entry = getInstantMessage(messages, { platform, type: InstantMessageType.GENERAL });
    // Checks only that a message is present. Whether it has both an ID and a default text is
    // decided in `Content`.
    if (!entry?.message) return;
    const contentDeprecated = (
      <BaseErrorBoundary fallback={() => null} onFailure={remove}>
        <Content entry={entry} openUrl={openUrl} />
      </BaseErrorBoundary>
    );
    dispatch({
      type: BannerActionType.ADD_BANNER,
      payload: { id: INSTANT_MESSAGE_BANNER_ID, contentDeprecated, onClosePress: remove },
    });
  });
  // The context value changes from null to the loaded object, so the effect runs once without a
  // result and again with the messages.
  useEffect(() => show(), [messages]);
  return null;
}

/**
 * Shows the complete parts of the entry. For example, an action with a URL but without a default
 * text for its label gives no link, since `getMessageAction` needs both.
 */
function Content({ entry, openUrl }: OpenUrlProps & { entry: InstantMessageEntry }) {
  const { lang } = useLocale();
  const { type } = useTheme();
  const { redirectTo } = useRedirects();
  const title = getMessageIfComplete(entry.title);
  const text = getMessageIfComplete(entry.message);
  const action = getMessageAction(entry);
  // `openUrl` lets the host of the funding screens decide how links open; `redirectTo` is the
  // default.
  const open = openUrl ?? redirectTo;
  return (
    <View style={styles.content}>
      {title && (
        <TextArea textStyle={{ variant: TextVariant.Light, weight: TextWeight.Bold, size: TextSize.size16 }}>
          {lang(title)}
        </TextArea>
      )}
      {text && (
        <TextArea textStyle={{ variant: TextVariant.Light, size: title ? TextSize.size14 : TextSize.size16 }}>
          {lang(text)}
        </TextArea>
      )}
      {action && (
        <Pressable role="button" hitSlop={12} onPress={() => open(action.url)}>
          <Text variant={type === Theme.Light ? TextVariant.Tertiary : TextVariant.Secondary}>
            {lang(action.label)}
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ content: { gap: GridBasis / 2, paddingBottom: GridBasis } });
