import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system/hub';
import { redirectTo } from '../../shell/core/api/redirectTo';
import { useDivisionConfigContext } from '../../shell/core/division/DivisionConfigProvider';
import { type HubMessage, hubMessages } from '../../translations';
import { useHasSpreadBetting } from '../SpreadBettingAndHedgingSection';
import { rebrandingOption, useMobileAppName } from './useMobileAppName';

const texts = {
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

type Props = { isHedgingEnabled: boolean; isDrawer?: boolean };

/** For the divisions without words of their own. */
export function InformationContentDefault({ isHedgingEnabled, isDrawer = false }: Props) {
  const { lang } = useLocale();
  const { helpUrls, leverage } = useDivisionConfigContext() ?? {};
  const hasSpreadBetting = useHasSpreadBetting();
  const appName = useMobileAppName(rebrandingOption.MARL);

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
            {lang(texts.readMore)}
          </Text>
        ),
      })}
    </Paragraph>
  );
  return (
    <View style={isDrawer && styles.inset}>
      <Heading>{lang(texts.accountType)}</Heading>
      {appName && describe(texts.halvix, appName, helpUrls?.helpHalvix)}
      {describe(texts.mt4, texts.marlMT4, helpUrls?.helpMT4)}
      <Heading>{lang(texts.accountName)}</Heading>
      <Paragraph>{lang(texts.accountNameDescription)}</Paragraph>
      {leverage?.isEnabled && (
        <>
          <Heading>{lang(texts.leverage)}</Heading>
          <Paragraph>{lang(texts.leverageDescription)}</Paragraph>
        </>
      )}
      {hasSpreadBetting && (
        <>
          <Heading>{lang(texts.spreadBettingLabel)}</Heading>
          <Paragraph>{lang(texts.spreadBettingDescription)}</Paragraph>
        </>
      )}
      {isHedgingEnabled && (
        <>
          <Heading>{lang(texts.hedgingLabel)}</Heading>
          <Paragraph>{lang(texts.hedgingDescription)}</Paragraph>
        </>
      )}
    </View>
  );
}

const Heading = ({ children }: { children: string }) => (
  <Text size={TextSize.size12} weight={TextWeight.Light} variant={TextVariant.Secondary}>
    {children.toUpperCase()}
  </Text>
);

const Paragraph = ({ children }: { children: ReactNode }) => (
  <View style={styles.paragraph}>
    <Text size={TextSize.size14} weight={TextWeight.Light} lineHeight={1.5}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  inset: { marginHorizontal: 2 * GridBasis },
  paragraph: { marginTop: GridBasis / 2, marginBottom: 2 * GridBasis },
});
