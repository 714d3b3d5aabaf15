import { type IconName } from '../foundations/icons/IconName';
import { useLocale } from '../foundations/locale/useLocale';
import { iconTexts } from '../foundations/translations/iconTexts';

interface Named {
  'aria-label'?: string;
  title?: string;
  icon?: IconName;
}

/** The name of a control for screen readers: the given one, its visible title, or what its icon stands for. */
export function useControlName({ 'aria-label': label, title, icon }: Named): string | undefined {
  const { lang } = useLocale();
  const iconText = icon && iconTexts[icon];
  return label ?? (title || (iconText ? lang(iconText) : icon));
}
