/*
 * Builds the page for one tool by combining its static entry in `tools` with the URLs that
 * `getToolLinks` picks from the props. The entry's optional fields decide which sections appear,
 * except for the two-factor notice, which depends on its link. Download and launch buttons look up
 * their event text by the key in the entry and hand it to the tracking helper together with the
 * navigation.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  Divider,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Link,
  SubMenuHeader,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  useTheme,
} from '~/design-system/funding-ui-kit';
import { type FundingMessage } from '../../translations';
import { kitMessages } from '../kitMessages';
import { openInNewTabAndTrack, redirectTo } from '../links';
import { QrCode } from './QrCode';
import { getToolLinks, type ToolName, tools, type ToolsProps } from './tools';
import { InlineLink } from '../../core/ui/InlineLink';

const menu = kitMessages.header.toolsMenu;

/**
 * Includes all of `ToolsProps` because the rest object is passed on whole to `getToolLinks`, which
 * selects the URLs for the current tool.
 */
type Props = ToolsProps & {
  tool: ToolName;
  goToTools: () => void;
  onClose: () => void;
  /** Whether the page fills the menu's width. */
  isSmallResolution: boolean;
};

/** Explains how to get a trading tool on phones, on computers or in the browser. */
export function ToolPage({ tool, goToTools, onClose, isSmallResolution, ...props }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // A missing field means that the section isn't offered for this tool. For example, `desktop` has
  // only `downloads`, so its page has no QR code, browser button, macOS note or user guide.
  const { title, qrCode, downloads, macOsNote, web, userGuide } = tools[tool];
  const links = getToolLinks(tool, props);
  // `downloads` and `web` hold event keys, and `events` turns them into the text to track. On the
  // MetaTrader 4 page, the Windows button reads the key `DOWNLOAD_MT4_WINDOWS`, passes
  // `events.DOWNLOAD_MT4_WINDOWS` to `onTrack`, and leaves the redirect to the callback.
  const { onTrack, events } = props;
  // `showWebTerminal` affects only MetaTrader 5. TradingView has a `web` entry and always gets its
  // button, while MetaTrader 4 has none and never does. TypeScript also uses this condition to
  // narrow `web` in the markup, which works only while both are constants and this one has no type
  // annotation.
  const hasWeb = web && (tool !== 'mt5' || props.showWebTerminal);

  return (
    <View style={isSmallResolution ? undefined : styles.beside}>
      <SubMenuHeader label={lang(title)} onBack={goToTools} onClose={onClose} />
      <Divider />
      <View style={styles.content}>
        {qrCode && (
          <>
            <Text size={TextSize.size14} variant={qrCode.variant} align={TextAlign.Center}>
              {lang(qrCode.text)}
            </Text>
            <QrCode text={links.mobileAppURL ?? ''} size={120} />
            <View style={styles.row}>
              <OperatingSystemChip icon={IconName.Android} label={menu.android} />
              <OperatingSystemChip icon={IconName.Apple} label={menu.ios} />
            </View>
          </>
        )}
        {downloads && (
          <>
            <Text size={TextSize.size14}>{lang(menu.desktopVersionFor)}</Text>
            <View style={styles.downloads}>
              <View style={styles.half}>
                <Button
                  type={ButtonType.BorderedFilled}
                  size={ButtonSize.Medium}
                  icon={IconName.Windows}
                  title={lang(menu.windows)}
                  onPress={() => onTrack(events[downloads.windows], () => redirectTo(links.windowsURL ?? ''))}
                />
              </View>
              <View style={styles.half}>
                <Button
                  type={ButtonType.BorderedFilled}
                  size={ButtonSize.Medium}
                  icon={IconName.Apple}
                  title={lang(menu.macOS) + (macOsNote ? '*' : '')}
                  onPress={() => onTrack(events[downloads.macOs], () => redirectTo(links.macOsURL ?? ''))}
                />
              </View>
            </View>
          </>
        )}
        {hasWeb && (
          <>
            <Text size={TextSize.size14}>{lang(menu.orLaunchInBrowser)}</Text>
            <Button
              type={ButtonType.BorderedFilled}
              size={ButtonSize.Medium}
              icon={IconName.Web}
              title={lang(web.label)}
              onPress={() => openInNewTabAndTrack(onTrack, events[web.event], links.webPlatformURL ?? '')}
            />
          </>
        )}
        {!!links.mfaHelpUrl && <MetaTrader4MFANotificationBanner mfaHelpUrl={links.mfaHelpUrl} />}
        {macOsNote && (
          <Text size={TextSize.size14} variant={TextVariant.Secondary} style={styles.atStart}>
            {lang(macOsNote)}
          </Text>
        )}
        {userGuide && (
          <View style={[styles.row, styles.atStart]}>
            <Icon name={IconName.HelpOutlined} color={colors.interactivePrimary} />
            <Link title={lang(userGuide)} textSize={TextSize.size14} url={links.userGuideURL} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * Only informs the user which phone systems the QR code is for; it can't be pressed. The label is
 * translated here, so callers pass the message itself.
 */
function OperatingSystemChip({ icon, label }: { icon: IconName; label: FundingMessage }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  return (
    <View style={[styles.chip, { backgroundColor: colors.fieldPrimary }]}>
      <Icon name={icon} size={16} />
      <Text size={TextSize.size12}>{lang(label)}</Text>
    </View>
  );
}

/** Warns that MetaTrader 4 also requires two-factor authentication. */
export function MetaTrader4MFANotificationBanner({ mfaHelpUrl }: { mfaHelpUrl: string }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // Passed to `lang` as a value for the warning text, so each translation can place the link where
  // its sentence needs it.
  const helpCenter = (
    <InlineLink url={mfaHelpUrl} size={TextSize.size12}>
      {lang(kitMessages.help.helpCenter)}
    </InlineLink>
  );
  return (
    <View style={[styles.notice, { backgroundColor: colors.backgroundAlert }]}>
      <Icon name={IconName.Warning} size={IconSize.Small} color={colors.fontAlert} />
      <Text size={TextSize.size12} variant={TextVariant.Alert} lineHeight={1.42} style={styles.noticeText}>
        {lang(menu.warning2FA, { helpCenter })}
      </Text>
    </View>
  );
}

/**
 * Two `half` columns take 96% of the row, and `space-between` leaves the remaining 4% as the gap
 * between the buttons. `atStart` overrides the centring from `content` for the note and the user
 * guide.
 */
const styles = StyleSheet.create({
  beside: { width: 350 },
  content: { alignItems: 'center', gap: 2 * GridBasis, padding: 2 * GridBasis },
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: 88,
    height: 28,
    borderRadius: 4,
  },
  downloads: { flexDirection: 'row', justifyContent: 'space-between', width: '100%' },
  half: { width: '48%' },
  notice: { flexDirection: 'row', gap: GridBasis, padding: GridBasis, borderRadius: 4 },
  noticeText: { flex: 1 },
  atStart: { alignSelf: 'flex-start' },
});
