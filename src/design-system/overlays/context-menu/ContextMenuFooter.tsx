import { type ReactNode } from 'react';
import { View } from 'react-native';
import { useTheme } from '../../foundations/theme/useTheme';
import { getBoxShadow } from '../select/listSurface';

/** Raised area at the bottom of a menu. */
export function ContextMenuFooter({ children }: { children?: ReactNode }) {
  const theme = useTheme();
  return <View style={[{ backgroundColor: theme.colors.backgroundPrimary }, getBoxShadow(theme)]}>{children}</View>;
}
