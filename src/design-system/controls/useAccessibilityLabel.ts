import { type IconName } from '../foundations/icons/IconName';
import { useLocale } from '../foundations/locale/useLocale';
import { iconLabelKeys } from '../foundations/translations/iconLabelKeys';

interface LabelSources {
  'aria-label'?: string;
  title?: string;
  icon?: IconName;
}

/** Returns a control's accessible name: the given label, the visible title or the icon's name. */
export function useAccessibilityLabel({ 'aria-label': label, title, icon }: LabelSources): string | undefined {
  const { lang } = useLocale();
  const iconLabelKey = icon && iconLabelKeys[icon];
  return label ?? (title || (iconLabelKey ? lang(iconLabelKey) : icon));
}
