export const settings = JSON.parse(decodeURIComponent(location.hash.slice(1)));
const headers = { Authorization: `Bearer ${settings.token}` };

export const fetchJson = async (path) => (await fetch(settings.gateway + path, { headers })).json();

export const fetchInstruments = async (ids) =>
  (await fetchJson(`/instruments/extended?ids=${ids}&offset=0&limit=${ids.length}`)).data;

let priceStream;

/** Streams the prices of these instruments, and closes the previous stream. */
export async function streamPrices(ids, show, { includeHomeConversions = false } = {}) {
  priceStream?.abort();
  priceStream = new AbortController();
  const { signal } = priceStream;
  const parts = `includeLastPrice=true&includeDailyChanges=true&includeHomeConversions=${includeHomeConversions}`;
  try {
    const reply = await fetch(`${settings.gateway}/prices/stream?instruments=${ids}&${parts}`, { headers, signal });
    const reader = reply.body.getReader();
    const decoder = new TextDecoder();
    let rest = '';
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      const events = (rest + decoder.decode(part.value, { stream: true })).split('\n\n');
      rest = events.pop();
      for (const event of events) {
        const data = event.indexOf('data: ');
        if (data >= 0) JSON.parse(event.slice(data + 6)).forEach(show);
      }
    }
  } catch (error) {
    if (!signal.aborted) throw error;
  }
}
