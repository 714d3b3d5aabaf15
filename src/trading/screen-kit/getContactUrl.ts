import { type DivisionId } from '../data/enumerations/DivisionId';
import { type ContactOption } from '../data/support/useContactUsQuery';

export const buildMailtoUrl = (email: string) => `mailto:${encodeURIComponent(email).replaceAll('%40', '@')}`;

/** Returns the URL that a contact option opens. Guide URLs include the user's division. */
export function getContactUrl({ section, type, value }: ContactOption, division?: DivisionId): string | undefined {
  const target = section === 'Guides' ? `${value}/?div=${encodeURIComponent(division ?? '')}` : value;
  if (type === 'Email') return buildMailtoUrl(target);
  if (type === 'Phone') return `tel:${target.replaceAll(/[^\d+*#,;]/g, '')}`;
  return type === 'Url' ? target : undefined;
}
