import en from './en.json';

export type HubText = keyof typeof en;
export type HubMessage = { id: string; defaultMessage: string };

declare global {
  interface TextIds {
    hub: HubText;
  }
}

/** A text with its English beside it. */
export const message = (id: HubText): HubMessage => ({ id, defaultMessage: en[id] });
