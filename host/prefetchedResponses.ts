declare global {
  interface Window {
    /** Answers to what `public/index.html` has asked already, by path. */
    askedAhead?: Record<string, Promise<Response>>;
  }
}

/** Asks the back ends, unless the page has done so while its scripts were on their way. Each such answer serves once. */
export function fetchOrUsePrefetched(path: string, ask: () => Promise<Response>): Promise<Response> {
  const asked = typeof window === 'undefined' ? undefined : window.askedAhead;
  const answer = asked?.[path];
  if (!asked || !answer) return ask();
  delete asked[path];
  return answer.catch(ask);
}
