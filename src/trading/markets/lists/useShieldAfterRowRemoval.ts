import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { shieldAgainstDoubleTap } from '~/design-system';

const none: readonly string[] = [];

/**
 * Where a star is put out, the next row's comes to its place once the row has gone: a second tap must not press that.
 * While another screen lies in front, nothing has moved under the finger.
 */
export function useShieldAfterRowRemoval(ids = none) {
  const navigation = useNavigation();
  const former = useRef(ids);
  const compare = useEffectEvent(() => {
    const hasGone = former.current.some((id) => !ids.includes(id));
    former.current = ids;
    if (hasGone && navigation.isFocused()) shieldAgainstDoubleTap();
  });
  useLayoutEffect(() => compare(), [ids]);
}
