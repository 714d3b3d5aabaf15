import { type ReactNode } from 'react';
import { View } from 'react-native';
import { ContentColumn, GridBasis } from '~/design-system';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';

/** The column of an order's form. Without a status bar above it, its header keeps clear of the edge by itself. */
export const OrderScreenLayout = ({ children }: { children: ReactNode }) => (
  <ContentColumn>
    <View style={{ flex: 1, paddingTop: useSafeArea().top > 0 ? 0 : GridBasis }}>{children}</View>
  </ContentColumn>
);
