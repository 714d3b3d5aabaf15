import { View } from 'react-native';
import { useLocale } from '~/design-system';
import { Text, TextSize } from '~/design-system/funding';
import { AccountProductType, type ZelmoAccount, type ZelmoPaymentProvider } from '../accounts/zelmoAccount';
import { feesLine, findPaymentProvider } from './paymentProviders';
import { RegulationsLink } from './PublicSiteLink';

type Props = { account: ZelmoAccount; method: ZelmoPaymentProvider };

/** Information about a payment method. Some methods have different information for accounts that hold shares. */
export function PaymentMethodInformation({ account, method }: Props) {
  const { lang } = useLocale();
  const { lines = [], stocksLines = lines } = findPaymentProvider(method) ?? {};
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
