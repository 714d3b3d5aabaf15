import { type FundingMessage, message } from '../../translations';
import { DEFAULT_LOCALE } from '../locales/LOCALES';

/** Messages for the back end's error codes, by message ID. The ID for code 2005 is `error_2005`. */
export const BackendErrorTexts: Readonly<Record<string, FundingMessage>> = Object.fromEntries(
  Object.entries(DEFAULT_LOCALE.messages).flatMap(([id, text]) =>
    id.startsWith('error_') ? [[id, message(id, text)]] : [],
  ),
);
