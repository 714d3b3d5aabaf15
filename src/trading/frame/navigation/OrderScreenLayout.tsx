import { type ReactNode } from 'react';
import { View } from 'react-native';
import { ContentColumn, GridBasis } from '~/design-system';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';

/** Content column for order forms. Adds padding at the top if there is no status bar. */
export const OrderScreenLayout = ({ children }: { children: ReactNode }) => (
  <ContentColumn>
    <View style={{ flex: 1, paddingTop: useSafeArea().top > 0 ? 0 : GridBasis }}>{children}</View>
  </ContentColumn>
);
