import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Spinner,
  SpinnerSize,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { LiveRegion } from '~/platform/LiveRegion';
import { commonMessages } from '../../core/locales/commonMessages';
import { type BrowserCardScanProps } from './BrowserCardScan';
import { CardScanType, type HostCardScanResult } from './cardProfile';
import { CardIllustration } from './cardIllustrations';
import { SeparatorWithText } from './SeparatorWithText';

export type HalvixCardScanProps = Pick<BrowserCardScanProps, 'handleCardScan'> & {
  /** Latest scan result from the host. Each new object counts as a new result. */
  cardScanResult?: HostCardScanResult | null;
  onCardScan?: (kind: CardScanType) => void;
};

/** Whether the host has created a card profile from the scan. */
const hasCreatedCardProfile = ({ errorMessage, status }: HostCardScanResult) => !errorMessage && status !== 'try_again';

/** Asks the host to scan a card with the camera or from a photo. */
export function HalvixCardScan({ cardScanResult, handleCardScan, onCardScan }: HalvixCardScanProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  /**
   * Latest request for a scan. `before` is the host's result at the time of the request, so that a new result can be
   * recognised.
   */
  const [pendingRequest, setPendingRequest] = useState<{ before?: HostCardScanResult | null }>();
  const [settled, setSettled] = useState<HostCardScanResult>();

  const newResult = cardScanResult !== pendingRequest?.before ? cardScanResult : undefined;
  const isWaiting = !!pendingRequest && (!newResult || (hasCreatedCardProfile(newResult) && settled !== newResult));
  const requestScan = (kind: CardScanType) => {
    setPendingRequest({ before: cardScanResult });
    onCardScan?.(kind);
  };

  const reportResult = useEffectEvent(async (result: HostCardScanResult) => handleCardScan(null, result.status));
  useEffect(() => {
    if (cardScanResult && hasCreatedCardProfile(cardScanResult))
      void reportResult(cardScanResult).then(() => setSettled(cardScanResult));
  }, [cardScanResult]);

  const failure = [commonMessages.scanCardGeneralError, commonMessages.scanCardPleaseTryAgain].map((line) =>
    lang(line),
  );
  return (
    <View style={styles.area}>
      <Pressable
        role="button"
        onPress={() => requestScan(CardScanType.SCAN)}
        style={({ pressed }) => [
          styles.tile,
          { backgroundColor: colors.interactivePrimary },
          pressed && styles.pressed,
        ]}
      >
        <CardIllustration />
        <Text variant={TextVariant.Inversed} weight={TextWeight.Medium}>
          {lang(commonMessages.scanCard)}
        </Text>
      </Pressable>
      <SeparatorWithText />
      <Pressable
        role="button"
        hitSlop={12}
        onPress={() => requestScan(CardScanType.GALLERY)}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Text variant={TextVariant.Info} weight={TextWeight.Medium} align={TextAlign.Center}>
          {lang(commonMessages.chooseFromGallery)}
        </Text>
      </Pressable>
      {isWaiting && (
        <View style={styles.centred}>
          <Spinner size={SpinnerSize.Large} />
        </View>
      )}
      {!!newResult?.errorMessage && (
        <LiveRegion isUrgent message={failure.join(' ')}>
          {failure.map((line) => (
            <Text key={line} size={TextSize.size13} variant={TextVariant.Error} align={TextAlign.Center}>
              {line}
            </Text>
          ))}
        </LiveRegion>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { gap: 2 * GridBasis },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * GridBasis,
    width: '100%',
    padding: 2 * GridBasis,
    borderRadius: 4,
  },
  pressed: { opacity: 0.3 },
  centred: { alignItems: 'center' },
});
