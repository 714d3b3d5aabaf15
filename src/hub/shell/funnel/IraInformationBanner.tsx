/*
 * Tells users whom to contact about retirement accounts, in a notice with an embedded contact
 * link. The banner type selects the sentence, and the link element is passed to the translation as
 * a parameter, so each language can place it where its grammar needs it.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system/hub';
import { lowercaseFirstLetter } from '~/page-kit';
import { hubMessages } from '../../translations';
import { redirectTo } from '../core/api/redirectTo';
import { useSettings } from '../core/settings/SettingsProvider';
import { WarningBanner } from './WarningBanner';

export const IraBannerType = { INFORM: 'inform', APPLY: 'apply' } as const;
export type IraBannerType = (typeof IraBannerType)[keyof typeof IraBannerType];

/**
 * Keyed by the values of IraBannerType ('inform', 'apply'), not by its uppercase keys.
 */
const notices = { inform: hubMessages.ira.iraInformation, apply: hubMessages.ira.iraApplyInformation };
const { rmTorvek } = hubMessages;

/** Banner with contact details for individual retirement accounts (IRA). */
export function IraInformationBanner({ type }: { type: IraBannerType }) {
  const { lang } = useLocale();
  const { mailtoRM } = useSettings().url.help;
  // The first letter is lowercased because the label appears within a sentence.
  const link = (
    <Text
      role="link"
      size={TextSize.size13}
      variant={TextVariant.Info}
      weight={TextWeight.SemiBold}
      onPress={() => void redirectTo(mailtoRM)}
    >
      {lowercaseFirstLetter(lang(rmTorvek))}
    </Text>
  );
  return (
    <View style={styles.banner}>
      <WarningBanner title={lang(notices[type], { rmTorvek: link })} />
    </View>
  );
}

const styles = StyleSheet.create({ banner: { marginBottom: 3 * GridBasis } });
