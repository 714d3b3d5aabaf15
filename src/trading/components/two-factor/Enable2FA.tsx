/*
 * Presents the introduction to two-factor authentication: a general text, numbered steps and a
 * button to begin. The steps come from a fixed list of message keys, while the store links come
 * from the caller and are attached to the first step only. Everything except the button scrolls,
 * and all presses are passed to the caller.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Icon,
  IconName,
  type MessageKey,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
} from '~/design-system';
import { Step } from './Step';

export enum PlatformOS {
  ANDROID = 'android',
  IOS = 'ios',
}

/**
 * The Record type demands an entry for every platform, so a new enum member won't compile until it
 * has a message here.
 */
const storeLinkMessageKeys: Record<PlatformOS, MessageKey> = {
  [PlatformOS.ANDROID]: 'visit_google_play',
  [PlatformOS.IOS]: 'visit_app_store',
};

/**
 * The order is what the user sees, as the number shown is the index plus one. The keys also
 * identify the steps in React, so each may appear only once.
 */
const steps: MessageKey[] = [
  'enable2fa_step1_info',
  'enable2fa_step2_info',
  'enable2fa_step3_info',
  'enable2fa_step4_info',
  'enable2fa_step5_info',
];

type Props = {
  onLearnMorePress: () => void;
  onBeginSetupPress: () => void;
  /** App stores that offer the authenticator app. */
  platforms: readonly { name: PlatformOS; onLinkPress: () => void }[];
  testID?: string;
};

/** Explains two-factor authentication and lets the user start the set-up. */
export function Enable2FA({ onLearnMorePress, onBeginSetupPress, platforms, testID }: Props) {
  const { lang } = useLocale();
  // Translates each link before it reaches Step, which uses that text as the React key. Platforms
  // should therefore be listed once each. An empty list leaves the first step without links.
  const links = platforms.map(({ name, onLinkPress }) => ({ text: lang(storeLinkMessageKeys[name]), onLinkPress }));
  return (
    <View testID={testID} style={styles.screen}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <View style={styles.top}>
          <Icon name={IconName.TwoFactorAuthOn} size={70} />
          <Text size={TextSize.size13} variant={TextVariant.Tertiary} align={TextAlign.Center}>
            {lang('enable2fa_general_info')}
          </Text>
          <Text
            role="link"
            size={TextSize.size13}
            variant={TextVariant.Info}
            weight={TextWeight.Bold}
            onPress={onLearnMorePress}
          >
            {lang('learn_more')}
          </Text>
        </View>
        <Text role="heading" aria-level={1} size={TextSize.size16} weight={TextWeight.Medium} align={TextAlign.Center}>
          {lang('enable2fa_title')}
        </Text>
        <View>
          {steps.map((text, index) => (
            <Step key={text} stepNumber={index + 1} stepText={lang(text)} links={index === 0 ? links : undefined} />
          ))}
        </View>
        <Text size={TextSize.size10}>{lang('enable2fa_note')}</Text>
      </ScrollView>
      <Button
        type={ButtonType.Primary}
        size={ButtonSize.XLarge}
        title={lang('begin_setup').toUpperCase()}
        onPress={onBeginSetupPress}
      />
    </View>
  );
}

/**
 * The scroll area takes only the height of its content, up to 85% of the screen's, so long texts
 * scroll and leave room for the button below.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'space-between', padding: 2 * GridBasis },
  scroll: { flexGrow: 0, maxHeight: '85%' },
  content: { gap: 2 * GridBasis },
  top: { alignItems: 'center', gap: GridBasis },
});
