import { type IconName } from '../foundations/icons/IconName';
import { useLocale } from '../foundations/locale/useLocale';
import { iconLabelKeys } from '../foundations/translations/iconLabelKeys';

interface LabelSources {
  'aria-label'?: string;
  title?: string;
  icon?: IconName;
}

/** The name of a control for screen readers: the given one, its visible title, or what its icon stands for. */
export function useAccessibilityLabel({ 'aria-label': label, title, icon }: LabelSources): string | undefined {
  const { lang } = useLocale();
  const iconLabelKey = icon && iconLabelKeys[icon];
  return label ?? (title || (iconLabelKey ? lang(iconLabelKey) : icon));
}
