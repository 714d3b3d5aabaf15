/*
 * Turns the general entry of the loaded messages into a banner and renders nothing in its own
 * place. When the messages change, an effect selects the entry for the platform and dispatches it
 * to the banner stack with `Content` as its body. `Content` is therefore rendered by the banner,
 * and takes the texts and the link from the entry. Closing the banner and a failure while
 * rendering it both lead to the same removal by ID.
 */
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, TextWeight, Theme, useTheme } from '~/design-system/funding';
import {
  BannerActionType,
  FailureBoundary,
  INSTANT_MESSAGE_BANNER_ID,
  TextArea,
  useBannerDispatch,
  useSystemName,
} from '~/page-kit';
import { useRedirects } from '../ui/useRedirects';
import {
  getInstantMessage,
  type InstantMessageEntry,
  InstantMessageType,
  usable,
  usableAction,
} from './instantMessages';
import { useInstantMessaging } from './InstantMessagingContext';

type OpenUrl = { openUrl?: (url: string) => void };

/** Puts the general message into the banner of the screen. */
export function GeneralInstantMessage({ openUrl }: OpenUrl) {
  const messages = useInstantMessaging();
  const platform = useSystemName();
  const dispatch = useBannerDispatch();
  // Uses the same fixed ID as the add action, so it removes this message and leaves other banners
  // alone.
  const remove = () => dispatch({ type: BannerActionType.REMOVE_BANNER, payload: INSTANT_MESSAGE_BANNER_ID });

  // An effect event sees the latest platform, dispatch function and `openUrl` without making them
  // dependencies. Otherwise a new `openUrl` function on a parent's render could bring back a
  // banner that the user has closed.
  const show = useEffectEvent(() => {
    const entry = getInstantMessage(messages, { platform, type: InstantMessageType.GENERAL });
    // While the messages are null there is no entry, so nothing is dispatched until they have
    // loaded.
    if (!entry?.message) return;
    const contentDeprecated = (
      <FailureBoundary fallback={() => null} onFailure={remove}>
        <Content entry={entry} openUrl={openUrl} />
      </FailureBoundary>
    );
    dispatch({
      type: BannerActionType.ADD_BANNER,
      payload: { id: INSTANT_MESSAGE_BANNER_ID, contentDeprecated, onClosePress: remove },
    });
  });
  // Depends on the messages alone, so a banner that was closed stays closed until a new messages
  // object arrives.
  useEffect(() => show(), [messages]);
  return null;
}

/**
 * Title, text and link are each left out if their helper returns nothing. Without a title, the
 * text takes the title's size of 16 instead of 14.
 */
function Content({ entry, openUrl }: OpenUrl & { entry: InstantMessageEntry }) {
  const { lang } = useLocale();
  const { type } = useTheme();
  const { redirectTo } = useRedirects();
  const title = usable(entry.title);
  const text = usable(entry.message);
  const action = usableAction(entry);
  // A caller's `openUrl` replaces the redirect completely; the two are never both called.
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
