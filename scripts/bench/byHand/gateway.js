export const settings = JSON.parse(decodeURIComponent(location.hash.slice(1)));
const headers = { Authorization: `Bearer ${settings.token}` };

export const ask = async (path) => (await fetch(settings.gateway + path, { headers })).json();

export const askInstruments = async (ids) =>
  (await ask(`/instruments/extended?ids=${ids}&offset=0&limit=${ids.length}`)).data;

let stream;

/** Streams the prices of these instruments in place of those before. */
export async function followPrices(ids, show, { includeHomeConversions = false } = {}) {
  stream?.abort();
  stream = new AbortController();
  const { signal } = stream;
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
