import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { shieldAgainstDoubleTap } from '~/design-system';

const noIds: readonly string[] = [];

/**
 * Where a star is put out, the next row's comes to its place once the row has gone: a second tap must not press that.
 * While another screen lies in front, nothing has moved under the finger.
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
