import { useLocale } from '~/design-system';
import { getLiveChatLocale } from '../../translations/HUB_LOCALES';
import { useDivisionConfigContext } from '../core/division/DivisionConfigProvider';
import { useUserContext } from '../core/user/UserProvider';

/** The chat with customer service, which then knows who writes and in which language. */
export const getLiveChatLink = (chat: string, language: string, lastName: string, email: string) =>
  `${chat}?LanguagePreference=${encodeURIComponent(language)}&CustomerLastName=${encodeURIComponent(lastName)}` +
  `&CustomerEmail=${encodeURIComponent(email)}&isRedirect=true&AccountType=Live`;

/** Nothing where the division has no chat. */
export function useLiveChatLink() {
  const chat = useDivisionConfigContext()?.helpUrls?.liveChat;
  const { locale } = useLocale();
  const { name = '', email = '' } = useUserContext()?.user ?? {};
  return chat && getLiveChatLink(chat, getLiveChatLocale(locale), name, email);
}
