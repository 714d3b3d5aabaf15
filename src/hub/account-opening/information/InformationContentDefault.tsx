/*
 * Explains the account types and form fields as a sequence of headings and paragraphs. The account
 * type and name sections are always present, while leverage, spread betting and hedging appear
 * only if the matching feature is available to the user. Leverage comes from the division
 * configuration, spread betting from a hook, and hedging from the parent, so each section follows
 * its own source.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system/hub';
import { redirectTo } from '../../shell/core/api/redirectTo';
import { useDivisionConfigContext } from '../../shell/core/division/DivisionConfigProvider';
import { type HubMessage, hubMessages } from '../../translations';
import { useIsSpreadBettingAllowed } from '../SpreadBettingAndHedgingSection';
import { rebrandingOption, useMobileAppName } from './useMobileAppName';

const informationMessages = {
  accountType: hubMessages.accountType,
  halvix: hubMessages.accountTypeHalvixDescription,
  mt4: hubMessages.accountTypeMT4Description,
  marlMT4: hubMessages.accountTypes.marlMT4,
  accountName: hubMessages.accounts.table.columns.name,
  accountNameDescription: hubMessages.accountNameDescription,
  leverage: hubMessages.accounts.table.columns.leverage,
  leverageDescription: hubMessages.leverageDescription,
  spreadBettingLabel: hubMessages.spreadBettingLabel,
  spreadBettingDescription: hubMessages.spreadBettingDescription,
  hedgingLabel: hubMessages.hedgingLabel,
  hedgingDescription: hubMessages.hedgingDescription,
  readMore: hubMessages.readMore,
};

/**
 * Hedging is passed in as a result, so this component doesn't evaluate the trading groups itself.
 */
type Props = { isHedgingEnabled: boolean; isDrawer?: boolean };

/** Platform descriptions for divisions that don't have their own. */
export function InformationContentDefault({ isHedgingEnabled, isDrawer = false }: Props) {
  const { lang } = useLocale();
  // The fallback keeps the destructuring from failing if there is no configuration. `leverage` is
  // then undefined and its section is hidden.
  const { helpUrls, leverage } = useDivisionConfigContext() ?? {};
  const hasSpreadBetting = useIsSpreadBettingAllowed();
  // The paragraph about Halvix needs this name as its account type, so it is left out if there is
  // no name.
  const appName = useMobileAppName(rebrandingOption.MARL);

  // Passes elements as the values of `accountType` and `readMore`, so the translated message
  // decides where the bold name and the link appear in the sentence. This keeps the word order
  // free for each language. `help` is optional because the configuration may not have a URL.
  const describe = (description: HubMessage, accountType: HubMessage, help?: string) => (
    <Paragraph>
      {lang(description, {
        accountType: (
          <Text size={TextSize.size14} weight={TextWeight.Bold}>
            {lang(accountType)}
          </Text>
        ),
        readMore: (
          <Text
            role="link"
            variant={TextVariant.Info}
            size={TextSize.size14}
            numberOfLines={1}
            onPress={() => void redirectTo(help ?? '')}
          >
            {lang(informationMessages.readMore)}
          </Text>
        ),
      })}
    </Paragraph>
  );
  // Uses `Heading`, `Paragraph` and `styles` although they are defined further down. This works
  // because they are read during rendering, after the whole module has been evaluated.
  return (
    <View style={isDrawer && styles.inset}>
      <Heading>{lang(informationMessages.accountType)}</Heading>
      {appName && describe(informationMessages.halvix, appName, helpUrls?.helpHalvix)}
      {describe(informationMessages.mt4, informationMessages.marlMT4, helpUrls?.helpMT4)}
      <Heading>{lang(informationMessages.accountName)}</Heading>
      <Paragraph>{lang(informationMessages.accountNameDescription)}</Paragraph>
      {leverage?.isEnabled && (
        <>
          <Heading>{lang(informationMessages.leverage)}</Heading>
          <Paragraph>{lang(informationMessages.leverageDescription)}</Paragraph>
        </>
      )}
      {hasSpreadBetting && (
        <>
          <Heading>{lang(informationMessages.spreadBettingLabel)}</Heading>
          <Paragraph>{lang(informationMessages.spreadBettingDescription)}</Paragraph>
        </>
      )}
      {isHedgingEnabled && (
        <>
          <Heading>{lang(informationMessages.hedgingLabel)}</Heading>
          <Paragraph>{lang(informationMessages.hedgingDescription)}</Paragraph>
        </>
      )}
    </View>
  );
}

/**
 * Accepts only a string, because the capitals come from `toUpperCase`. Messages with embedded
 * elements can't be used here.
 */
const Heading = ({ children }: { children: string }) => (
  <Text size={TextSize.size12} weight={TextWeight.Light} variant={TextVariant.Secondary}>
    {children.toUpperCase()}
  </Text>
);

/**
 * Accepts any node, since `describe` passes text that contains elements. The outer `Text` lets the
 * bold name and the link flow inline with the sentence.
 */
const Paragraph = ({ children }: { children: ReactNode }) => (
  <View style={styles.paragraph}>
    <Text size={TextSize.size14} weight={TextWeight.Light} lineHeight={1.5}>
      {children}
    </Text>
  </View>
);

/**
 * The bottom margin is four times the top margin, which keeps a paragraph closer to its own
 * heading than to the next one.
 */
const styles = StyleSheet.create({
  inset: { marginHorizontal: 2 * GridBasis },
  paragraph: { marginTop: GridBasis / 2, marginBottom: 2 * GridBasis },
});
