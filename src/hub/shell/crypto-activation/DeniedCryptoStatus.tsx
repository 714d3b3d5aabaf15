/*
 * Shows the rejection message with a link to live chat until the user closes it. The link is
 * passed into the translated sentence as an element, so each language can place it where it fits.
 * The parent opens the chat and receives the height, which becomes 0 after closing. The closed
 * state lives in this component, so the message returns when it is mounted again.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { shieldAgainstDoubleTap, useLocale } from '~/design-system';
import { GridBasis, Icon, IconName, Text, TextSize, TextVariant, useTheme } from '~/design-system/hub';
import { useResponsive } from '~/page-kit';
import { LiveRegion } from '~/platform/LiveRegion';
import { hubMessages } from '../../translations';
import { ZeroHeightReporter } from '../core/ui/ZeroHeightReporter';
import { useLiveChatLink } from './getLiveChatLink';

const messages = {
  denied: hubMessages.deniedCryptoStatusText,
  customerService: hubMessages.customerService.title,
  close: hubMessages.close,
};

type Props = { onLiveChatClick: (url: string) => void; onContainerHeightChange: (height: number) => void };

/** Message for users whose crypto application was rejected, with a link to customer service. */
export function DeniedCryptoStatus({ onLiveChatClick, onContainerHeightChange }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isSmallOrLess } = useResponsive();
  // Can be empty. The words for customer service then appear as plain text instead of a link that
  // does nothing.
  const chat = useLiveChatLink();
  const [isShown, setIsShown] = useState(true);
  // The shield comes first, because hiding the message lets other content move under the finger
  // during a double tap.
  const close = () => {
    shieldAgainstDoubleTap();
    setIsShown(false);
  };
  // Has to come after the hooks, which React requires in the same order on each render.
  if (!isShown) return <ZeroHeightReporter report={onContainerHeightChange} />;

  const link = (
    <Text
      role="link"
      size={TextSize.size14}
      variant={TextVariant.Info}
      onPress={chat ? () => onLiveChatClick(chat) : undefined}
    >
      {lang(messages.customerService)}
    </Text>
  );
  // The announced message needs plain text, so it gets the translated words for customer service
  // where the visible sentence gets the link element.
  return (
    <LiveRegion
      message={lang(messages.denied, { customerService: lang(messages.customerService) })}
      onLayout={({ nativeEvent }) => onContainerHeightChange(nativeEvent.layout.height)}
      style={[
        styles.row,
        { backgroundColor: colors.backgroundError, borderLeftColor: colors.interactiveError },
        { alignItems: isSmallOrLess ? 'flex-start' : 'center' },
      ]}
    >
      <Icon name={IconName.Error} color={colors.interactiveError} />
      <View style={styles.text}>
        <Text size={TextSize.size14}>
          {lang(messages.denied, { customerService: chat ? link : lang(messages.customerService) })}
        </Text>
      </View>
      <Pressable role="button" aria-label={lang(messages.close)} hitSlop={12} onPress={close}>
        <Icon name={IconName.Close} color={colors.iconDarkInversed} />
      </Pressable>
    </LiveRegion>
  );
}

/**
 * The text takes the width left between the two icons, so long translations wrap instead of
 * pushing out the close button.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    width: '100%',
    padding: 2 * GridBasis,
    paddingRight: 3 * GridBasis,
    borderLeftWidth: GridBasis / 2,
    borderRadius: GridBasis / 2,
  },
  text: { flex: 1, marginHorizontal: 2 * GridBasis },
});
