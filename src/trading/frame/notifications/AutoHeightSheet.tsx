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
  /** Content height in grid units, used until the content has been measured. */
  estimatedHeight: number;
  onBackdropPress: () => void;
  children: ReactNode;
};

/** Bottom sheet that adapts to the height of its content, with a loading bar at the top. */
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

// The content must not shrink to fit the sheet, because the sheet's height is derived from it.
const styles = StyleSheet.create({ content: { width: '100%', flexShrink: 0 } });
