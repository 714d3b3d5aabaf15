declare global {
  interface Window {
    /** Responses to the requests that `public/index.html` has already sent, by path. */
    prefetchedResponses?: Record<string, Promise<Response>>;
  }
}

/**
 * Sends a request, unless the page has already sent it while its scripts were loading. Each prefetched response is used
 * only once.
 */
export function fetchOrUsePrefetched(path: string, fetchResponse: () => Promise<Response>): Promise<Response> {
  const prefetched = typeof window === 'undefined' ? undefined : window.prefetchedResponses;
  const response = prefetched?.[path];
  if (!prefetched || !response) return fetchResponse();
  delete prefetched[path];
  return response.catch(fetchResponse);
}
