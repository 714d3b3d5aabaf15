import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  Color,
  GridBasis,
  Icon,
  IconName,
  IconPosition,
  IconSize,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Text,
  TextSize,
  TextVariant,
} from '~/design-system/funding';
import { useHostType } from '~/page-kit';
import { browser } from '~/platform/browser';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { commonMessages } from '../../core/locales/commonMessages';
import { BrowserCardScan, type BrowserCardScanProps } from './BrowserCardScan';
import { CardProfileDesktop } from './CardProfileDesktop';
import { HalvixCardScan, type HalvixCardScanProps } from './HalvixCardScan';
import { CardProfileScanMessages } from './cardScanMessages';

/** Whether the page is open in a phone or tablet browser. */
export const isMobileBrowser = () => browser.isMobile();

type Props = BrowserCardScanProps &
  HalvixCardScanProps & {
    /** Whether to use the host's card scanner. */
    isNative?: boolean;
  };

/** Scans a card with the host's scanner, in the browser, or on the user's phone. */
export function CardProfileScan({ isNative = false, changeVisibility, ...scan }: Props) {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const hostType = useHostType();
  const canHandOver = !isNative && hostType !== 'phone' && hostType !== 'webView';
  const [isHandingOver, setIsHandingOver] = useState(() => !isMobileBrowser());
  const { info } = CardProfileScanMessages;

  const continueOnDesktop = () => {
    setIsHandingOver(false);
    void track(events.CONTINUE_ON_DESKTOP);
  };
  return (
    <View style={styles.screen}>
      <InlineNotification
        status={InlineNotificationStatus.Informational}
        type={InlineNotificationType.Multiline}
        body={lang(info.reasonExtended, {
          visa: lang(commonMessages.visaCard),
          mastercardDebit: lang(commonMessages.mastercardDebitCard),
        })}
      />
      {canHandOver && isHandingOver ? (
        <CardProfileDesktop onPress={continueOnDesktop} />
      ) : (
        <>
          {isNative ? (
            <HalvixCardScan {...scan} />
          ) : (
            <BrowserCardScan handleCardScan={scan.handleCardScan} changeVisibility={changeVisibility} />
          )}
          <HelpEntries />
          {canHandOver && (
            <Button
              fit
              type={ButtonType.BorderedFilled}
              size={ButtonSize.Medium}
              icon={IconName.ChevronLeft}
              iconPosition={IconPosition.Left}
              title={lang(commonMessages.back)}
              onPress={() => setIsHandingOver(true)}
            />
          )}
        </>
      )}
    </View>
  );
}

export function HelpEntries() {
  const { lang } = useLocale();
  const { info, helpFragments } = CardProfileScanMessages;
  return (
    <View style={styles.help}>
      <Text size={TextSize.size14} variant={TextVariant.Secondary}>
        {lang(info.help)}
      </Text>
      <HelpEntry message={lang(info.help1, { cardNumber: lang(helpFragments.cardNumber) })} />
      <HelpEntry message={lang(info.help2, { center: lang(helpFragments.center) })} />
      <HelpEntry message={lang(info.help3, { plentyOfLight: lang(helpFragments.plentyOfLight) })} />
      <HelpEntry message={lang(info.help4, { notDamaged: lang(helpFragments.notDamaged) })} />
    </View>
  );
}

export const HelpEntry = ({ message }: { message: string }) => (
  <View style={styles.entry}>
    <Icon name={IconName.AlertSuccess} size={IconSize.Small} color={Color.green700} />
    <Text size={TextSize.size14} style={styles.entryText}>
      {message}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  screen: { gap: 3 * GridBasis },
  help: { gap: GridBasis },
  entry: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  entryText: { flexShrink: 1 },
});
