// Small app that uses the same libraries as the trading app and shows a single price. Baseline for the trading app's
// startup time.
import { ApolloClient, ApolloLink, HttpLink, InMemoryCache } from '@apollo/client';
import { GraphQLWsLink } from '@apollo/client/link/subscriptions';
import { ApolloProvider } from '@apollo/client/react';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { FlashList } from '@shopify/flash-list';
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import Big from 'big.js';
import { createClient } from 'graphql-ws';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Svg, { Circle } from 'react-native-svg';
import styled from 'styled-components/native';
import { create } from 'zustand';

/** Trading gateway URL and access token. Set before the app is rendered. */
export const useSettings = create(() => ({ gateway: '', token: '' }));
const queryClient = new QueryClient();
const graphQLClient = new ApolloClient({
  cache: new InMemoryCache(),
  link: ApolloLink.split(
    ({ operationType }) => operationType === 'subscription',
    new GraphQLWsLink(createClient({ url: () => useSettings.getState().gateway })),
    new HttpLink(),
  ),
});
void AsyncStorage.getItem('nothing');

const PriceText = styled.Text`
  font-size: 16px;
`;

function Price() {
  const { gateway, token } = useSettings();
  const { data } = useQuery({
    queryKey: ['price'],
    async queryFn() {
      const headers = { Authorization: `Bearer ${token}` };
      const reply = await fetch(`${gateway}/prices?instruments=EURUSD`, { headers });
      return (await reply.json()) as { bids: [{ price: number }] }[];
    },
  });
  return (
    <FlashList
      data={data}
      renderItem={({ item }) => (
        <Animated.View>
          <Svg width={16} height={16}>
            <Circle cx={8} cy={8} r={8} />
          </Svg>
          <PriceText testID="SELL-BUTTON">{Big(item.bids[0].price).toFixed(5)}</PriceText>
        </Animated.View>
      )}
    />
  );
}

const Stack = createNativeStackNavigator();
const Drawer = createDrawerNavigator();
const screenOptions = { headerShown: false };

const HomeStack = () => (
  <Stack.Navigator screenOptions={screenOptions}>
    <Stack.Screen name="Home" component={Price} />
  </Stack.Navigator>
);

export const EmptyApp = () => (
  <GestureHandlerRootView>
    <SafeAreaProvider>
      <QueryClientProvider client={queryClient}>
        <ApolloProvider client={graphQLClient}>
          <NavigationContainer>
            <Drawer.Navigator screenOptions={screenOptions}>
              <Drawer.Screen name="Root" component={HomeStack} />
            </Drawer.Navigator>
          </NavigationContainer>
        </ApolloProvider>
      </QueryClientProvider>
    </SafeAreaProvider>
  </GestureHandlerRootView>
);
