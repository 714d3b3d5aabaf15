/*
 * Wraps the manual form in a frame whose header opens and closes it. The header stays visible in
 * both states and names the expected duration and the limits of this route. The open state is tied
 * to the country, so a change of country affects both whether the form is open and what it
 * contains.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Badge,
  BadgeType,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { CollapsibleArea } from '../../ui-kit/CollapsibleArea';
import {
  CreateBankAccountManuallyForm,
  type CreateBankAccountManuallyFormProps,
} from '../create/CreateBankAccountManuallyForm';
import { createBankAccountMessages } from '../create/createBankAccountMessages';

/**
 * Picking from the manual form's own props keeps the types in step and lets the whole object be
 * spread into that form.
 */
type Props = Pick<CreateBankAccountManuallyFormProps, 'country' | 'goBack' | 'attempt' | 'challenge'>;

/** Collapsible form for adding an account without Plaid. Collapsing it discards the input. */
export function CreateBankAccountManuallyExpandableForm(form: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // Holds the code of the country for which the form was opened, not a boolean. After a press for
  // "US" it is "US" and the form is open; if the country then changes to "CA", the comparison
  // fails and the form closes without an effect. Returning to "US" with no press in between opens
  // it again.
  const [openFor, setOpenFor] = useState<string>();
  const { cc2 } = form.country;
  // Undefined equals no country code, so the form starts closed.
  const isOpen = openFor === cc2;
  return (
    <View style={[styles.frame, { borderColor: colors.borderPrimary, backgroundColor: colors.backgroundPrimary }]}>
      <View style={styles.badge}>
        <Badge type={BadgeType.Neutral} label={lang(createBankAccountMessages.upToThreeBusinessDays).toUpperCase()} />
      </View>
      <Pressable
        testID="manualSection"
        role="button"
        aria-expanded={isOpen}
        onPress={() => setOpenFor(isOpen ? undefined : cc2)}
        style={styles.header}
      >
        <View style={styles.texts}>
          <Text size={TextSize.size12} weight={TextWeight.Medium} transform={TextTransform.Capitalize}>
            {lang(createBankAccountMessages.getVerifiedManually)}
          </Text>
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {lang(createBankAccountMessages.verifiedManuallyDescription, {
              bold: (
                <Text size={TextSize.size12} weight={TextWeight.SemiBold} variant={TextVariant.Secondary}>
                  {lang(createBankAccountMessages.areNotEligible)}
                </Text>
              ),
            })}
          </Text>
        </View>
        <Icon
          name={isOpen ? IconName.ChevronUp : IconName.ChevronDown}
          size={IconSize.Medium}
          color={colors.iconPrimary}
        />
      </Pressable>
      <CollapsibleArea isOpen={isOpen}>
        <View style={styles.form}>
          <CreateBankAccountManuallyForm key={cc2} {...form} />
        </View>
      </CollapsibleArea>
    </View>
  );
}

/**
 * `texts` fills the row up to the chevron, so that long descriptions wrap beside it.
 */
const styles = StyleSheet.create({
  frame: { maxWidth: 568, padding: 2 * GridBasis, borderWidth: 1, borderRadius: 4 },
  badge: { alignSelf: 'flex-end' },
  header: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, maxWidth: 568 },
  texts: { flex: 1 },
  form: { paddingTop: 3 * GridBasis },
});
