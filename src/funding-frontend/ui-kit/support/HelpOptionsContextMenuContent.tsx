import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { BadgeSize, BadgeType, Color, IconName } from '~/design-system/funding-ui-kit';
import { usePlace } from '~/page-kit';
import { browser } from '~/platform/browser';
import { kitMessages } from '../kitMessages';
import { openInNewTab, redirectTo } from '../links';
import { PressableOption } from '../PressableOption';
import { MessengerMark, WebChatMark, WhatsAppMark } from './marks';
import { SupportCode, type SupportCodeProps } from './SupportCode';

export type HelpProps = SupportCodeProps & {
  helpCenterUrl: string;
  emailUrl: string;
  whatsappUrl: string;
  messengerUrl: string;
  liveChatUrl?: string;
  showSMSInfo?: () => void;
  showCustomerServiceInfo?: () => void;
  launchChatbot?: () => void;
};

const texts = kitMessages.help;
const away = { rightIcon: IconName.Popout, rightIconColor: Color.greyBlue500 };

/** The ways to reach the support team, and the code to tell them. */
export function HelpOptionsContextMenuContent({
  helpCenterUrl,
  emailUrl,
  whatsappUrl,
  messengerUrl,
  liveChatUrl,
  showSMSInfo,
  showCustomerServiceInfo,
  launchChatbot,
  isMediumOrSmall = false,
  ...supportCode
}: HelpProps) {
  const { lang } = useLocale();
  const isPhone = usePlace() === 'phone';
  const openHelpCenter = () => openInNewTab(helpCenterUrl);
  return (
    <View style={isMediumOrSmall ? undefined : styles.sideBySide}>
      <View style={isMediumOrSmall ? undefined : styles.options}>
        <PressableOption label={texts.helpCenter} iconName={IconName.HelpOutlined} {...away} onPress={openHelpCenter} />
        <PressableOption label={texts.email} iconName={IconName.Email} onPress={() => redirectTo(emailUrl)} />
        <PressableOption label={texts.whatsapp} icon={<WhatsAppMark />} onPress={() => openInNewTab(whatsappUrl)} />
        <PressableOption label={texts.messenger} icon={<MessengerMark />} onPress={() => openInNewTab(messengerUrl)} />
        {showSMSInfo && <PressableOption label={texts.sms} iconName={IconName.Feeds} onPress={showSMSInfo} />}
        {isPhone ? (
          <PressableOption
            label={texts.webChat}
            description={texts.webChatDescription}
            icon={<WebChatMark />}
            {...away}
            onPress={openHelpCenter}
          />
        ) : (
          <PressableOption
            label={texts.webChat}
            icon={<WebChatMark />}
            rightBadge={{ label: lang(texts.recommended), type: BadgeType.Success, size: BadgeSize.Small }}
            onPress={launchChatbot}
          />
        )}
        {!!liveChatUrl && (
          <PressableOption
            label={texts.liveChat}
            iconName={IconName.Chat}
            onPress={() => browser.openWindow(liveChatUrl, lang(texts.torvekLiveChat))}
          />
        )}
        {showCustomerServiceInfo && (
          <PressableOption label={texts.phone} iconName={IconName.Phone} onPress={showCustomerServiceInfo} />
        )}
      </View>
      <SupportCode {...supportCode} isMediumOrSmall={isMediumOrSmall} />
    </View>
  );
}

const styles = StyleSheet.create({
  sideBySide: { flexDirection: 'row' },
  options: { minWidth: 260, flexGrow: 1 },
});
