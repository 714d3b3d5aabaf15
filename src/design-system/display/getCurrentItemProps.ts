import { Platform, type ViewProps } from 'react-native';

/** Marks the current item of a navigation for screen readers. Browsers and phones need different properties. */
export const getCurrentItemProps = (isCurrent: boolean): ViewProps =>
  Platform.OS === 'web'
    ? ({ 'aria-current': isCurrent ? 'page' : undefined } as ViewProps)
    : { 'aria-selected': isCurrent };
