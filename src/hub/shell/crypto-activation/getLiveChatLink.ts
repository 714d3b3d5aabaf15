import { useLocale } from '~/design-system';
import { getLiveChatLocale } from '../../translations/HUB_LOCALES';
import { useDivisionConfigContext } from '../core/division/DivisionConfigProvider';
import { useUserContext } from '../core/user/UserProvider';

/** Returns the live chat URL with the user's language, name and email address. */
export const getLiveChatLink = (chat: string, language: string, lastName: string, email: string) =>
  `${chat}?LanguagePreference=${encodeURIComponent(language)}&CustomerLastName=${encodeURIComponent(lastName)}` +
  `&CustomerEmail=${encodeURIComponent(email)}&isRedirect=true&AccountType=Live`;

/** Returns undefined if the division has no live chat. */
export function useLiveChatLink() {
  const chat = useDivisionConfigContext()?.helpUrls?.liveChat;
  const { locale } = useLocale();
  const { name = '', email = '' } = useUserContext()?.user ?? {};
  return chat && getLiveChatLink(chat, getLiveChatLocale(locale), name, email);
}
