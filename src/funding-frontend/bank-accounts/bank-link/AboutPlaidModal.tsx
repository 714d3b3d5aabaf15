/*
 * Shows a modal that explains Plaid: a heading, a disclaimer, pairs of title and description, and
 * a link to further information. The parent owns the visibility: `visible` and `onClose` go
 * straight to the modal, and no state is kept here. Pressing the link text redirects to a fixed
 * URL without calling `onClose`, so the modal stays open until the parent hides it.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  ModalSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { ABOUT_PLAID_URL } from '../../core/settings/constants';
import { useRedirects } from '../../core/ui/useRedirects';
import { FundingModal } from '../../ui-kit/FundingModal';
import { plaidMessages as texts } from './plaidMessages';

/**
 * The pairs appear in this order. The ID of the title message serves as the React key, so no title
 * may occur twice. `as const` makes each row a tuple, which gives title and description their
 * exact types when `map` destructures them.
 */
const details = [
  [texts.plaidSecurityTitle, texts.plaidSecurityDescription],
  [texts.plaidCloudTitle, texts.plaidCloudDescription],
  [texts.plaidMfaTitle, texts.plaidMfaDescription],
] as const;

export function AboutPlaidModal({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { redirectTo } = useRedirects();
  return (
    <FundingModal
      visible={visible}
      onClose={onClose}
      showCloseButton
      size={ModalSize.Medium}
      aria-label={lang(texts.aboutPlaid)}
    >
      <View style={styles.column}>
        <Text role="heading" aria-level={2} size={TextSize.size18} weight={TextWeight.SemiBold}>
          {lang(texts.aboutPlaid)}
        </Text>
        <Text size={TextSize.size15}>{lang(texts.plaidConnectionDisclaimer)}</Text>
        {details.map(([title, description]) => (
          <View key={title.id}>
            <Text size={TextSize.size15} weight={TextWeight.SemiBold}>
              {lang(title)}
            </Text>
            <Text size={TextSize.size15} variant={TextVariant.Secondary}>
              {lang(description)}
            </Text>
          </View>
        ))}
        <View style={styles.link}>
          <Text
            size={TextSize.size14}
            weight={TextWeight.SemiBold}
            variant={TextVariant.Info}
            onPress={() => void redirectTo(ABOUT_PLAID_URL)}
          >
            {lang(texts.moreAboutPlaid)}
          </Text>
          <Icon name={IconName.Popout} size={20} color={colors.interactivePrimary} />
        </View>
      </View>
    </FundingModal>
  );
}

/**
 * Gaps are multiples of the grid unit: two between blocks, half a unit between the link text and
 * its icon.
 */
const styles = StyleSheet.create({
  column: { gap: 2 * GridBasis },
  link: { flexDirection: 'row', alignItems: 'center', gap: 0.5 * GridBasis },
});
