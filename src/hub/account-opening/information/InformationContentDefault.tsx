import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system/hub';
import { redirectTo } from '../../shell/core/api/redirectTo';
import { useDivisionConfigContext } from '../../shell/core/division/DivisionConfigProvider';
import { type HubMessage, message } from '../../translations';
import { useHasSpreadBetting } from '../SpreadBettingAndHedgingSection';
import { TextLink } from '../TextLink';
import { rebrandingOption, useMobileAppName } from './useMobileAppName';

const texts = {
  accountType: message('accountType'),
  halvix: message('accountType.halvix.description'),
  mt4: message('accountType.MT4.description'),
  marlMT4: message('accountTypes.marlMT4'),
  accountName: message('accounts.table.columns.accountName'),
  accountNameDescription: message('account.name.description'),
  leverage: message('accounts.table.columns.leverage'),
  leverageDescription: message('leverageDescription'),
  spreadBettingLabel: message('spreadBettingLabel'),
  spreadBettingDescription: message('spreadBettingDescription'),
  hedgingLabel: message('hedging.label'),
  hedgingDescription: message('hedging.description'),
  readMore: message('readMore'),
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
          <TextLink size={TextSize.size14} numberOfLines={1} onPress={() => void redirectTo(help ?? '')}>
            {lang(texts.readMore)}
          </TextLink>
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
