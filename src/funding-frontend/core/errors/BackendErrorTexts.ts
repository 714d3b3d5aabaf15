import { type FundingMessage, message } from '../../translations';
import { DEFAULT_LOCALE } from '../locales/LOCALES';

/** What the back end's refusals mean. A code gets its text as the row `error_` and the code of the English table. */
export const BackendErrorTexts: Readonly<Record<string, FundingMessage>> = Object.fromEntries(
  Object.entries(DEFAULT_LOCALE.messages).flatMap(([id, text]) =>
    id.startsWith('error_') ? [[id, message(id, text)]] : [],
  ),
);
