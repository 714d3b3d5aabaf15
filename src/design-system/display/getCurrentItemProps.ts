import { Platform, type ViewProps } from 'react-native';

/** Marks the item of a navigation where one is; browsers and phones have different words for it. */
export const getCurrentItemProps = (isCurrent: boolean): ViewProps =>
  Platform.OS === 'web'
    ? ({ 'aria-current': isCurrent ? 'page' : undefined } as ViewProps)
    : { 'aria-selected': isCurrent };
