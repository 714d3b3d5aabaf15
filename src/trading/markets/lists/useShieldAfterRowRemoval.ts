import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { shieldAgainstDoubleTap } from '~/design-system';

const noIds: readonly string[] = [];

/**
 * Ignores accidental double taps after a row has been removed, because the next row's star moves to the same position.
 * No-op while another screen covers the list.
 */
export function useShieldAfterRowRemoval(ids = noIds) {
  const navigation = useNavigation();
  const previousIds = useRef(ids);
  const shieldAfterRemoval = useEffectEvent(() => {
    const hasRemovedRow = previousIds.current.some((id) => !ids.includes(id));
    previousIds.current = ids;
    if (hasRemovedRow && navigation.isFocused()) shieldAgainstDoubleTap();
  });
  useLayoutEffect(() => shieldAfterRemoval(), [ids]);
}
