import { type DivisionId } from '../data/enumerations/DivisionId';
import { type ContactOption } from '../data/support/useContactUsQuery';

export const buildMailtoUrl = (email: string) => `mailto:${encodeURIComponent(email).replaceAll('%40', '@')}`;

/** What a press on a contact option opens; a guide is told where the reader belongs. */
export function getContactUrl({ section, type, value }: ContactOption, division?: DivisionId): string | undefined {
  const target = section === 'Guides' ? `${value}/?div=${encodeURIComponent(division ?? '')}` : value;
  if (type === 'Email') return buildMailtoUrl(target);
  if (type === 'Phone') return `tel:${target.replaceAll(/[^\d+*#,;]/g, '')}`;
  return type === 'Url' ? target : undefined;
}
