import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContentColumn, Drawer, DrawerPlacement, GridBasis, useTheme } from '~/design-system';
import { useLoaderState } from '../../data/loader/loaders';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { Loader, LoaderContainer } from '../../screen-kit/header/Loader';

const LOADING_BAR_HEIGHT = 4;

type Props = {
  visible: boolean;
  /** Accessible name of the sheet. */
  name: string;
  /** Height of the content until it has been measured, in grid units. */
  estimatedHeight: number;
  onBackdropPress: () => void;
  children: ReactNode;
};

/** Bottom sheet that is as high as its content, with a loading bar at the top. */
export function AutoHeightSheet({ visible, name, estimatedHeight, onBackdropPress, children }: Props) {
  const { backgroundPrimary } = useTheme().colors;
  const { bottom } = useSafeArea();
  const { isLoading } = useLoaderState();
  const [height, setHeight] = useState(estimatedHeight * GridBasis + bottom + LOADING_BAR_HEIGHT);
  return (
    <Drawer
      expanded={visible}
      aria-label={name}
      height={height}
      placement={DrawerPlacement.Bottom}
      onBackdropPress={onBackdropPress}
    >
      <View
        onLayout={({ nativeEvent }) => setHeight(Math.ceil(nativeEvent.layout.height))}
        style={[styles.content, { backgroundColor: backgroundPrimary, paddingBottom: bottom }]}
      >
        {isLoading ? <Loader /> : <LoaderContainer />}
        <ContentColumn>{children}</ContentColumn>
      </View>
    </Drawer>
  );
}

// The content must not adapt to the sheet's height, because the sheet gets its height from the content.
const styles = StyleSheet.create({ content: { width: '100%', flexShrink: 0 } });
