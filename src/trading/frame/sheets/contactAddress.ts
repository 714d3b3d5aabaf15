import { type DivisionId } from '../../data/enumerations/DivisionId';
import { type ContactOption } from '../../data/support/useContactUsQuery';

/** What a press on a contact option opens; a guide is told where the reader belongs. */
export function contactAddress({ section, type, value }: ContactOption, division?: DivisionId): string | undefined {
  const target = section === 'Guides' ? `${value}/?div=${encodeURIComponent(division ?? '')}` : value;
  if (type === 'Email') return `mailto:${encodeURIComponent(target).replaceAll('%40', '@')}`;
  if (type === 'Phone') return `tel:${target.replaceAll(/[^\d+*#,;]/g, '')}`;
  return type === 'Url' ? target : undefined;
}
