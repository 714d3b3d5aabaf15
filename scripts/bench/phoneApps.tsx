// Small apps that `npm run bench:phone` compares with the trading app.
import 'expo';
import '../../src/platform/polyfills';
import { useEffect, useState } from 'react';
import { AppRegistry, Text } from 'react-native';
import { openEventStream } from '../../src/platform/eventStream';
import { EmptyApp, useSettings } from './EmptyApp';

type Props = { gateway: string; token: string; instruments: string[] };
type Price = { instrument: string; bids: [{ price: number }] };

const priceSetters = new Map<string, (text: string) => void>();

function PriceText({ instrument }: { instrument: string }) {
  const [text, setText] = useState('');
  useEffect(() => void priceSetters.set(instrument, setText), [instrument]);
  return <Text>{text}</Text>;
}

/** Shows the price of each instrument with plain React state, from the same stream as the trading app. */
function LivePrices({ gateway, token, instruments }: Props) {
  useEffect(() => {
    const address = `${gateway}/prices/stream?instruments=${instruments.join()}&includeLastPrice=true&includeDailyChanges=true`;
    return openEventStream(address, {
      getAccessToken: async () => token,
      onEvent: ({ data }) => {
        if (!Array.isArray(data)) return;
        for (const { instrument, bids } of data as Price[]) priceSetters.get(instrument)?.(String(bids[0].price));
      },
    });
  }, [gateway, token, instruments]);
  return instruments.map((instrument) => <PriceText key={instrument} instrument={instrument} />);
}

function EmptyAppWithSettings({ gateway, token }: Props) {
  useSettings.setState({ gateway, token });
  return <EmptyApp />;
}

AppRegistry.registerComponent('LivePrices', () => LivePrices);
AppRegistry.registerComponent('EmptyApp', () => EmptyAppWithSettings);
