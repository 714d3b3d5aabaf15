import { useState } from 'react';
import { type RefreshControlProps } from 'react-native';
import { useTheme } from '~/design-system';
import { PullToRefresh } from './PullToRefresh';

type Props = Omit<RefreshControlProps, 'refreshing' | 'onRefresh'> & {
  /** Called when the user pulls down. The spinner stays visible until the returned promise settles. */
  onRefresh: () => unknown;
};

/** Pull to refresh that tracks its own loading state. */
export function RefreshControl({ onRefresh, ...rest }: Props) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const { colorTrue } = useTheme().colors;
  const refresh = async () => {
    setIsRefreshing(true);
    try {
      await onRefresh();
    } catch {
      // Errors are ignored here, because the list displays them.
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
