/**
 * Gives a page authorized access to the trading gateway, whose address and token it reads from the
 * URL's hash when the module loads. Plain requests return parsed JSON. Prices arrive over one
 * stream shared by the whole page: starting another aborts the one before, and that abort ends the
 * earlier call quietly.
 */
export const settings = JSON.parse(decodeURIComponent(location.hash.slice(1)));
const headers = { Authorization: `Bearer ${settings.token}` };

export const fetchJson = async (path) => (await fetch(settings.gateway + path, { headers })).json();

export const fetchInstruments = async (ids) =>
  (await fetchJson(`/instruments/extended?ids=${ids}&offset=0&limit=${ids.length}`)).data;

let priceStream;

/** Streams the prices of these instruments, and closes the previous stream. */
export async function streamPrices(ids, onPrice, { includeHomeConversions = false } = {}) {
  priceStream?.abort();
  priceStream = new AbortController();
  const { signal } = priceStream;
  const options = `includeLastPrice=true&includeDailyChanges=true&includeHomeConversions=${includeHomeConversions}`;
  try {
    const response = await fetch(`${settings.gateway}/prices/stream?instruments=${ids}&${options}`, {
      headers,
      signal,
    });
    const reader = response.body.getReader();
    const decoder = new TextDecoder();
    let incompleteEvent = '';
    for (let chunk = await reader.read(); !chunk.done; chunk = await reader.read()) {
      const events = (incompleteEvent + decoder.decode(chunk.value, { stream: true })).split('\n\n');
      // A chunk can end in the middle of an event. The last piece waits for the next chunk, and is
      // empty if the chunk ended on a boundary.
      incompleteEvent = events.pop();
      for (const event of events) {
        const data = event.indexOf('data: ');
        if (data >= 0) JSON.parse(event.slice(data + 6)).forEach(onPrice);
      }
    }
  } catch (error) {
    if (!signal.aborted) throw error;
  }
}
