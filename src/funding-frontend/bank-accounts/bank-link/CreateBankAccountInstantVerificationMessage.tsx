/*
 * Draws a header that toggles a collapsible paragraph. A single flag drives the paragraph, the
 * chevron and `aria-expanded`, so what is seen and what a screen reader announces can't differ.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Icon, IconName, IconSize, Text, TextSize, TextWeight, useTheme } from '~/design-system/funding';
import { CollapsibleArea } from '../../ui-kit/CollapsibleArea';
import { BankAccountPageMessages as messages } from '../records/bankAccountMessages';

/** Warns users of two banks that linking an account removes their other accounts unless those are selected as well. */
export function CreateBankAccountInstantVerificationMessage() {
  // `lang` also takes React elements as values. The body message gets its bold phrase that way, so
  // each translation can place the phrase where its word order needs it.
  const { lang } = useLocale();
  const { colors } = useTheme();
  // Starts closed, and is forgotten when the component unmounts.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View>
      <Pressable role="button" aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.header}>
        <Text size={TextSize.size13} weight={TextWeight.Medium} style={styles.title}>
          {lang(messages.eVerifyingWithCapitalOrChase)}
        </Text>
        <Icon
          name={isOpen ? IconName.ChevronUp : IconName.ChevronDown}
          size={IconSize.Small}
          color={colors.iconPrimary}
        />
      </Pressable>
      <CollapsibleArea isOpen={isOpen}>
        <Text size={TextSize.size13} weight={TextWeight.Light} style={styles.body}>
          {lang(messages.eVerifyAllBankAccounts, {
            selectAllBankAccountsForEVerification: (
              <Text size={TextSize.size12} weight={TextWeight.Bold}>
                {lang(messages.selectAllBankAccountsForEVerification)}
              </Text>
            ),
          })}
        </Text>
      </CollapsibleArea>
    </View>
  );
}

/**
 * `flexShrink` lets a long title wrap instead of pushing the chevron out of the row.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 32 },
  title: { flexShrink: 1 },
  body: { paddingTop: 14 },
});
