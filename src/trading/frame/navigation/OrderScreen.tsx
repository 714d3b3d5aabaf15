import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Column, GridBasis } from '~/design-system';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';

/** The column of an order's form. Without a status bar above it, its header keeps clear of the edge by itself. */
export const OrderScreen = ({ children }: { children: ReactNode }) => (
  <Column>
    <View style={{ flex: 1, paddingTop: useSafeArea().top > 0 ? 0 : GridBasis }}>{children}</View>
  </Column>
);
