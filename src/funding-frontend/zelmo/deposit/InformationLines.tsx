import { View } from 'react-native';
import { useLocale } from '~/design-system';
import { Text, TextSize } from '~/design-system/funding';
import { AccountProductType, type ZelmoAccount, type ZelmoPaymentProvider } from '../accounts/zelmoAccount';
import { feesLine, providerNamed } from './providers';
import { RegulationsLink } from './PublicPageLink';

type Props = { account: ZelmoAccount; method: ZelmoPaymentProvider };

/** What to know about a way to pay, by the kind of the account. */
export function InformationLines({ account, method }: Props) {
  const { lang } = useLocale();
  const { lines = [], stocksLines = lines } = providerNamed(method) ?? {};
  const shown = account.platform === AccountProductType.Stocks ? stocksLines : lines;
  if (shown.length === 0) return null;
  return (
    <View>
      {shown.map((line) => (
        <Text key={line.id} size={TextSize.size12}>
          {line === feesLine ? lang(line, { regulations: <RegulationsLink /> }) : lang(line)}
        </Text>
      ))}
    </View>
  );
}
