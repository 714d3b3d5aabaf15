import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Divider,
  GridBasis,
  IconName,
  type Locale,
  SectionHeader,
  SubMenuHeader,
  Switch,
  Theme,
  useTheme,
} from '~/design-system/funding-ui-kit';
import { languages, type SupportedLocale } from '~/page-kit';
import { kitMessages } from '../kitMessages';
import { PressableOption } from '../PressableOption';

const settingsMessages = kitMessages.header.settingsMenu;

type SettingsProps = {
  /** Called to toggle between the light and dark themes. */
  onThemeChange: () => void;
  onLanguagePress: () => void;
};

export function SettingsOptions({ onThemeChange, onLanguagePress }: SettingsProps) {
  const { lang } = useLocale();
  const isDark = useTheme().type !== Theme.Light;
  return (
    <>
      <SectionHeader label={lang(settingsMessages.general)} />
      <View>
        <PressableOption
          isDuplicate
          label={settingsMessages.darkMode}
          iconName={IconName.Theme}
          onPress={onThemeChange}
        />
        <View style={styles.switch}>
          <Switch aria-label={lang(settingsMessages.darkMode)} value={isDark} onChange={onThemeChange} />
        </View>
      </View>
      <PressableOption
        label={settingsMessages.language}
        iconName={IconName.Language}
        rightIcon={IconName.ChevronRight}
        onPress={onLanguagePress}
      />
    </>
  );
}

/** Languages offered in the portal header. */
const offeredLocales: readonly SupportedLocale[] = ['cns', 'cnt', 'de', 'en', 'es', 'fr', 'it', 'ja', 'pt', 'ru'];
const offeredLanguages = offeredLocales.map((key) => languages[key]);

/** Returns the language code for the live chat. Falls back to English. */
export const getLiveChatLocale = (key: string) =>
  languages[offeredLocales.find((offeredKey) => offeredKey === key) ?? 'en'].auth0Locale;

type LanguageProps = {
  goToSettings: () => void;
  onLocaleChange: (locale: Locale) => void;
  currentLocale: Locale;
  onClose: () => void;
};

export function LanguageSettings({ goToSettings, onLocaleChange, currentLocale, onClose }: LanguageProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const [selected, setSelected] = useState(currentLocale);
  return (
    <>
      <SubMenuHeader label={lang(settingsMessages.language)} onBack={goToSettings} onClose={onClose} />
      <Divider />
      {offeredLanguages.map(({ locale, label }) => (
        <PressableOption
          key={locale}
          text={label}
          aria-current={locale === selected}
          rightIcon={locale === selected ? IconName.Checkmark : undefined}
          rightIconColor={colors.interactivePrimary}
          onPress={() => {
            setSelected(locale);
            onLocaleChange(locale);
          }}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  switch: { position: 'absolute', right: 2 * GridBasis, top: 0, bottom: 0, justifyContent: 'center' },
});
