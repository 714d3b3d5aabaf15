declare global {
  interface Window {
    /** Answers to what `public/index.html` has asked already, by path. */
    askedAhead?: Record<string, Promise<Response>>;
  }
}

/** Asks the back ends, unless the page has done so while its scripts were on their way. Each such answer serves once. */
export function fetchOrUsePrefetched(path: string, fetchResponse: () => Promise<Response>): Promise<Response> {
  const prefetched = typeof window === 'undefined' ? undefined : window.askedAhead;
  const response = prefetched?.[path];
  if (!prefetched || !response) return fetchResponse();
  delete prefetched[path];
  return response.catch(fetchResponse);
}
