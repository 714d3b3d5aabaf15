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
  /** The host's last answer. Each new record counts. */
  cardScanResult?: HostCardScanResult | null;
  /** Asks the host for a scan. */
  onCardScan?: (kind: CardScanType) => void;
};

/** Whether the host has made a card profile of the scan. */
const hasCreatedCardProfile = ({ errorMessage, status }: HostCardScanResult) => !errorMessage && status !== 'try_again';

/** Lets the host scan a card, with the camera or from a picture. */
export function HalvixCardScan({ cardScanResult, handleCardScan, onCardScan }: HalvixCardScanProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  /** What the host had answered before it was asked the last time. */
  const [asked, setAsked] = useState<{ before?: HostCardScanResult | null }>();
  const [settled, setSettled] = useState<HostCardScanResult>();

  const answer = cardScanResult !== asked?.before ? cardScanResult : undefined;
  const isWaiting = !!asked && (!answer || (hasCreatedCardProfile(answer) && settled !== answer));
  const ask = (kind: CardScanType) => {
    setAsked({ before: cardScanResult });
    onCardScan?.(kind);
  };

  const hand = useEffectEvent(async (result: HostCardScanResult) => handleCardScan(null, result.status));
  useEffect(() => {
    if (cardScanResult && hasCreatedCardProfile(cardScanResult))
      void hand(cardScanResult).then(() => setSettled(cardScanResult));
  }, [cardScanResult]);

  const failure = [commonMessages.scanCardGeneralError, commonMessages.scanCardPleaseTryAgain].map((line) =>
    lang(line),
  );
  return (
    <View style={styles.area}>
      <Pressable
        role="button"
        onPress={() => ask(CardScanType.SCAN)}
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
        onPress={() => ask(CardScanType.GALLERY)}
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
      {!!answer?.errorMessage && (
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
