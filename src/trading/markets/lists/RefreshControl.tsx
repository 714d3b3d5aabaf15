import { useState } from 'react';
import { type RefreshControlProps } from 'react-native';
import { useTheme } from '~/design-system';
import { PullToRefresh } from './PullToRefresh';

type Props = Omit<RefreshControlProps, 'refreshing' | 'onRefresh'> & {
  /** The mark stays until what it returns has ended, well or badly. */
  onRefresh: () => unknown;
};

/** Pull to refresh, for any list. */
export function RefreshControl({ onRefresh, ...rest }: Props) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const { colorTrue } = useTheme().colors;
  const refresh = async () => {
    setIsRefreshing(true);
    try {
      await onRefresh();
    } catch {
      // The list itself tells what went wrong.
    }
    setIsRefreshing(false);
  };
  return (
    <PullToRefresh
      {...rest}
      refreshing={isRefreshing}
      onRefresh={() => void refresh()}
      progressBackgroundColor={colorTrue}
      tintColor={colorTrue}
    />
  );
}
