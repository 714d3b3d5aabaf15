import { DEFAULT_LOCALE, getMessages } from '../locales/LOCALES';

type Messages = Readonly<Record<string, string>>;

const findMessage = (messages: Messages, id: string) => (Object.hasOwn(messages, id) ? messages[id] : undefined);

/**
 * Translates the field errors in a response, which are message IDs. Falls back to English, then to the original text.
 */
export function translateBackendErrorResponse<Body>(body: Body, messages: Messages = getMessages()): Body {
  const errors = (body as { errors?: unknown } | null | undefined)?.errors;
  if (!errors || typeof errors !== 'object' || Array.isArray(errors)) return body;
  const translated = Object.entries(errors).map(([field, error]: [string, unknown]) => [
    field,
    typeof error === 'string'
      ? findMessage(messages, error) || findMessage(DEFAULT_LOCALE.messages, error) || error
      : error,
  ]);
  return { ...body, errors: Object.fromEntries(translated) as unknown };
}
