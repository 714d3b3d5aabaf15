const wordPattern = String.raw`[^<>()[\]\\.,;:@"\s]+`;
const localPartPattern = String.raw`(?:${wordPattern}(?:\.${wordPattern})*|"[^\n\r\u2028\u2029]+")`;
const domain = String.raw`(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})`;
const address = new RegExp(`^${localPartPattern}@${domain}$`, 'i');

/** Whether the text is a valid e-mail address. Undefined counts as valid. */
export const validateEmailAddress = (text?: string) => text === undefined || address.test(text);
