/*
 * Invites the user to activate crypto trading, or announces that this will be possible later.
 * `activationEnabled` selects one of two label sets, which also holds the analytics event for the
 * view, so text and tracking stay in step. A press is tracked and then passed to the parent. The
 * parent also receives the height after each layout, so that it can adapt the space around the
 * banner.
 */
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Illustration,
  IllustrationName,
  Text,
  TextSize,
  TextTransform,
  TextVariant,
} from '~/design-system/hub';
import { makeResponsiveStyles, useHostType, useResponsive } from '~/page-kit';
import { hubMessages } from '../../translations';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events } from '../core/analytics/events';

const { tradeBtc } = hubMessages;
/**
 * Must have the same keys as `disabled`, because the component reads either set through `labels`.
 */
const enabled = {
  eyebrow: hubMessages.whyNotGiveCryptoAGo,
  title: hubMessages.activateYourAccountNow,
  button: hubMessages.activate,
  view: events.CRYPTO_SHOW_ONBOARDING_BANNER,
};
const disabled = {
  eyebrow: hubMessages.whenYouCompleteYourRegistration,
  title: hubMessages.activateYourCryptoAccount,
  button: hubMessages.activateSoon,
  view: events.CRYPTO_SHOW_ONBOARDING_BANNER_DISABLED,
};

/**
 * The small image is moved 70 below and 40 beyond the right edge of the banner, which clips its
 * content. Of the 150 by 150 image, an area 110 wide and 80 high stays visible. Change these
 * numbers together with the offsets in `illustration`.
 */
const IMAGE_SIZE = { SMALL: 150, REGULAR: 265 };
export const testIds = { activateButton: 'activateButton' };

type Props = {
  /** Whether the user may apply for crypto trading yet. If false, the button is disabled. */
  activationEnabled: boolean;
  onActivate?: () => void;
  onContainerHeightChange: (height: number) => void;
};

export function CryptoActivationBanner({ activationEnabled, onActivate, onContainerHeightChange }: Props) {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const { isSmallOrLess } = useResponsive();
  const styles = useStyles(useHostType() === 'phone');
  const labels = activationEnabled ? enabled : disabled;

  // Reads the current labels and tracker without making them dependencies of the effect, so a new
  // `track` function doesn't report the view again.
  const reportView = useEffectEvent(() => void track(labels.view));
  // Reports on mount and again when the banner changes between disabled and enabled, because each
  // state has its own event.
  useEffect(() => reportView(), [activationEnabled]);

  // Tracking isn't awaited, so a slow analytics call doesn't delay the activation.
  const handleOnActivate = () => {
    void track(events.CRYPTO_ONBOARDING_BANNER_ACTIVATE);
    onActivate?.();
  };
  const size = isSmallOrLess ? IMAGE_SIZE.SMALL : IMAGE_SIZE.REGULAR;
  return (
    <View style={styles.main} onLayout={({ nativeEvent }) => onContainerHeightChange(nativeEvent.layout.height)}>
      <View aria-hidden pointerEvents="none" style={styles.illustration}>
        <Illustration name={IllustrationName.MiningToaster} width={size} height={size} />
      </View>
      <Text
        size={TextSize.size14}
        variant={activationEnabled ? TextVariant.Success : TextVariant.Secondary}
        transform={TextTransform.Uppercase}
      >
        {lang(labels.eyebrow)}
      </Text>
      <View style={styles.titles}>
        <Text role="heading" aria-level={2} size={isSmallOrLess ? TextSize.size20 : TextSize.size24}>
          {lang(labels.title)}
        </Text>
        <Text size={isSmallOrLess ? TextSize.size14 : TextSize.size16} variant={TextVariant.Secondary}>
          {lang(tradeBtc)}
        </Text>
      </View>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button
            type={ButtonType.Primary}
            size={ButtonSize.Medium}
            stretch={false}
            title={lang(labels.button)}
            disabled={!activationEnabled}
            onPress={handleOnActivate}
            testID={testIds.activateButton}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * Outside phone hosts, the banner grows to fill the minimum height of its container. The
 * illustration is positioned absolutely, so it doesn't add to the height reported to the parent.
 */
const useStyles = makeResponsiveStyles((_theme, { isSmallOrLess }, isPhone: boolean) => ({
  main: {
    paddingVertical: 4 * GridBasis,
    paddingHorizontal: 3 * GridBasis,
    borderRadius: GridBasis,
    overflow: 'hidden',
    ...(!isPhone && { flexGrow: 1 }),
  },
  titles: { maxWidth: 400, marginTop: (isSmallOrLess ? 2 : 3) * GridBasis },
  buttons: { flexDirection: 'row', alignItems: 'center', marginTop: (isSmallOrLess ? 4 : 5) * GridBasis },
  button: { width: isSmallOrLess ? 'auto' : 150, marginRight: GridBasis },
  // Rendered first, so that it is behind the text. In narrow windows, the bottom is cropped.
  illustration: {
    position: 'absolute',
    top: 0,
    right: isSmallOrLess ? -40 : '10%',
    ...(isSmallOrLess
      ? { bottom: -70, justifyContent: 'flex-end' }
      : { bottom: isPhone ? 35 : 0, justifyContent: 'center' }),
  },
}));
