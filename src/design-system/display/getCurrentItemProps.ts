import { Platform, type ViewProps } from 'react-native';

/** Marks the current navigation item for screen readers. Browsers and phones need different properties. */
export const getCurrentItemProps = (isCurrent: boolean): ViewProps =>
  Platform.OS === 'web'
    ? ({ 'aria-current': isCurrent ? 'page' : undefined } as ViewProps)
    : { 'aria-selected': isCurrent };
