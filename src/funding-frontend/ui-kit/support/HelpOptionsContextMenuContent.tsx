/*
 * Lays out the ways to contact support and puts the support code block beside them or, on narrower
 * layouts, below them. The component uses the contact URLs and callbacks itself and gathers the
 * remaining props into one object for `SupportCode`. SMS, live chat and phone rows appear only if
 * their callback or URL is given. The host type decides what the web chat row does when pressed.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { BadgeSize, BadgeType, Color, IconName } from '~/design-system/funding-ui-kit';
import { useHostType } from '~/page-kit';
import { browser } from '~/platform/browser';
import { kitMessages } from '../kitMessages';
import { openInNewTab, redirectTo } from '../links';
import { PressableOption } from '../PressableOption';
import { MessengerIcon, WebChatIcon, WhatsAppIcon } from './chatIcons';
import { SupportCode, type SupportCodeProps } from './SupportCode';

/**
 * A contact prop added here must also be destructured in the component. Otherwise it ends up in
 * the `supportCode` rest object and is spread into `SupportCode`, where TypeScript doesn't report
 * extra spread props.
 */
export type HelpProps = SupportCodeProps & {
  helpCenterUrl: string;
  emailUrl: string;
  whatsappUrl: string;
  messengerUrl: string;
  /**
   * An empty string hides the row just as `undefined` does. The `!!` in the markup matters, since
   * React Native can't render a bare string directly inside a `View`.
   */
  liveChatUrl?: string;
  showSMSInfo?: () => void;
  showCustomerServiceInfo?: () => void;
  /**
   * Used by the web chat row on hosts other than phones. On phones, that row opens `helpCenterUrl`
   * instead.
   */
  launchChatbot?: () => void;
};

const helpMessages = kitMessages.help;
/**
 * Spread into the two rows that call `openHelpCenter`, which opens a new tab.
 */
const externalLinkIcon = { rightIcon: IconName.Popout, rightIconColor: Color.greyBlue500 };

/** Contact options for the support team, and the code that identifies the user. */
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
  const isPhone = useHostType() === 'phone';
  const openHelpCenter = () => openInNewTab(helpCenterUrl);
  return (
    <View style={isMediumOrSmall ? undefined : styles.sideBySide}>
      <View style={isMediumOrSmall ? undefined : styles.options}>
        <PressableOption
          label={helpMessages.helpCenter}
          iconName={IconName.HelpOutlined}
          {...externalLinkIcon}
          onPress={openHelpCenter}
        />
        <PressableOption label={helpMessages.email} iconName={IconName.Email} onPress={() => redirectTo(emailUrl)} />
        <PressableOption
          label={helpMessages.whatsapp}
          icon={<WhatsAppIcon />}
          onPress={() => openInNewTab(whatsappUrl)}
        />
        <PressableOption
          label={helpMessages.messenger}
          icon={<MessengerIcon />}
          onPress={() => openInNewTab(messengerUrl)}
        />
        {showSMSInfo && <PressableOption label={helpMessages.sms} iconName={IconName.Feeds} onPress={showSMSInfo} />}
        {isPhone ? (
          <PressableOption
            label={helpMessages.webChat}
            description={helpMessages.webChatDescription}
            icon={<WebChatIcon />}
            {...externalLinkIcon}
            onPress={openHelpCenter}
          />
        ) : (
          <PressableOption
            label={helpMessages.webChat}
            icon={<WebChatIcon />}
            rightBadge={{ label: lang(helpMessages.recommended), type: BadgeType.Success, size: BadgeSize.Small }}
            onPress={launchChatbot}
          />
        )}
        {!!liveChatUrl && (
          <PressableOption
            label={helpMessages.liveChat}
            iconName={IconName.Chat}
            onPress={() => browser.openWindow(liveChatUrl, lang(helpMessages.torvekLiveChat))}
          />
        )}
        {showCustomerServiceInfo && (
          <PressableOption label={helpMessages.phone} iconName={IconName.Phone} onPress={showCustomerServiceInfo} />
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
