import { useNavigation } from '@react-navigation/native';
import { type ComponentType, type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoaderState } from '../../data/loader/loaders';
import { eventEmitter, Events } from '../../data/portfolio/events';
import { navigateToHomeTab } from '../../screen-kit/navigation/navigateToHomeTab';
import { type MarginNavigation } from '../../screen-kit/navigation/routes';
import { Loader, LoaderContainer } from '../../screen-kit/header/Loader';

type Props = { header: ComponentType; children?: ReactNode };

/** Home screen layout: header, loading bar and tabs. */
export function HomeWrapper({ header: Header, children }: Props) {
  const navigation = useNavigation<MarginNavigation>();
  useEffect(() => {
    const select = (selectedIndex: unknown) =>
      navigateToHomeTab(navigation, 'Portfolio', { selectedIndex: selectedIndex as number });
    eventEmitter.addListener(Events.PORTFOLIO_SELECTED, select);
    return () => eventEmitter.removeListener(Events.PORTFOLIO_SELECTED, select);
  }, [navigation]);
  return (
    <View style={styles.frame}>
      <Header />
      <LoaderWrapper />
      <View style={styles.tabs}>{children}</View>
    </View>
  );
}

/** Reserves space for the loading bar, so that the content doesn't move when loading starts. */
export function LoaderWrapper() {
  const { isLoading } = useLoaderState();
  return isLoading ? <Loader /> : <LoaderContainer />;
}

const styles = StyleSheet.create({ frame: { flex: 1 }, tabs: { flex: 1 } });
