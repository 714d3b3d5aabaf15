/*
 * Checks the URL built for each type of contact option, and for guides, whose URL also carries the
 * division.
 */
import { DivisionId } from '../data/enumerations/DivisionId';
import { type ContactOption } from '../data/support/useContactUsQuery';
import { getContactUrl } from './getContactUrl';

// The `?` and `=` in an email address are encoded, so they stay part of the recipient instead of
// adding a `bcc` field. An unhandled type such as `Fax` gives undefined.
test.each([
  ['ContactOptions', 'Email', 'help@torvek.example', 'mailto:help@torvek.example'],
  ['ContactOptions', 'Email', 'a@b.example?bcc=c', 'mailto:a@b.example%3Fbcc%3Dc'],
  ['ContactOptions', 'Phone', '+44 (20) 7946-0123', 'tel:+442079460123'],
  ['ContactOptions', 'Url', 'https://torvek.example/chat', 'https://torvek.example/chat'],
  ['Guides', 'Url', 'https://torvek.example/guides', 'https://torvek.example/guides/?div=4'],
  ['ContactOptions', 'Fax', '123', undefined],
])('builds the URL for a contact option (%s, %s, "%s": %s)', (section, type, value, address) => {
  expect(getContactUrl({ section, type, value, order: 1 } as ContactOption, DivisionId.KEL)).toBe(address);
});
