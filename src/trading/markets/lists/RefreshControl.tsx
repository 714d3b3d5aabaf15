import { useState } from 'react';
import { type RefreshControlProps } from 'react-native';
import { useTheme } from '~/design-system';
import { PullToRefresh } from './PullToRefresh';

type Props = Omit<RefreshControlProps, 'refreshing' | 'onRefresh'> & {
  /** Called when the user pulls the list down. The spinner is shown until the returned promise settles. */
  onRefresh: () => unknown;
};

/** Pull to refresh for any list. Keeps track of the loading state itself. */
export function RefreshControl({ onRefresh, ...rest }: Props) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const { colorTrue } = useTheme().colors;
  const refresh = async () => {
    setIsRefreshing(true);
    try {
      await onRefresh();
    } catch {
      // The list shows the error itself.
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
