import { type FundingMessage, message } from '../../translations';
import { DEFAULT_LOCALE } from '../locales/LOCALES';

/** Messages for the error codes of the back end, by message ID. The message for code 2005 has the ID `error_2005`. */
export const BackendErrorTexts: Readonly<Record<string, FundingMessage>> = Object.fromEntries(
  Object.entries(DEFAULT_LOCALE.messages).flatMap(([id, text]) =>
    id.startsWith('error_') ? [[id, message(id, text)]] : [],
  ),
);
