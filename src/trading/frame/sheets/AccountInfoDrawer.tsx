/*
 * Shows a fixed glossary: each pair of message keys becomes a translated term with its
 * explanation, in a scrolling body above an OK button that calls onModalClose. No account data is
 * read, so the content depends on the language alone.
 */
import { StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  Divider,
  GridBasis,
  Text,
  TextSize,
  TextWeight,
  useLocale,
} from '~/design-system';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { ExplainedTerm } from './ExplainedTerm';
import { SheetBody } from './SheetBody';

/**
 * Term and explanation keys, in display order. The term also serves as React key, so it must be
 * unique. The const assertion keeps the literal types, which ExplainedTerm needs for its label.
 */
const explainedTerms = [
  ['nav', 'nav_crypto_info_content'],
  ['cash_balance', 'cash_balance_info_content'],
  ['crypto_balance', 'crypto_balance_info_content'],
  ['reserved_amount', 'reserved_amount_info_content'],
] as const;

/** Sheet that explains the four values of a spot account. */
export function AccountInfoDrawer({ onModalClose }: SheetProps) {
  const { lang } = useLocale();
  return (
    <SheetBody
      button={
        <>
          <Divider />
          <Button type={ButtonType.Tertiary} size={ButtonSize.Large} title={lang('ok')} onPress={onModalClose} />
        </>
      }
    >
      <Text role="heading" aria-level={2} size={TextSize.size14} weight={TextWeight.Bold}>
        {lang('what_are_these_values')}
      </Text>
      <View style={styles.terms}>
        {explainedTerms.map(([label, content]) => (
          <ExplainedTerm key={label} label={label}>
            {lang(content)}
          </ExplainedTerm>
        ))}
      </View>
    </SheetBody>
  );
}

/** Small gap, so that all four terms fit into the sheet. */
const styles = StyleSheet.create({ terms: { gap: GridBasis } });
