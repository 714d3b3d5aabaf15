// Two tabs and a ticket. As in the app, each streams the prices that it shows.
import { ask, askInstruments, followPrices } from './gateway.js';
import { createRow, showPrice, write } from './rows.js';

const VISIBLE_ROWS = 8;
const VISIBLE_POSITIONS = 4;
const LOT = 100_000;

const byId = (id) => document.getElementById(id);
const money = new Intl.NumberFormat('en', { minimumFractionDigits: 2, maximumFractionDigits: 2 });

/**
 * Top-level awaits hold back everything below, so the page builds nothing and starts no stream
 * until its data has arrived.
 */
const favourites = (await ask('/instruments/favourites')).data.map(({ id }) => id);
const trades = await ask('/trades?offset=0&limit=20');
/**
 * Favourites and open trades can name the same instrument, and the set keeps it from being
 * requested twice.
 */
const instruments = await askInstruments([...new Set([...favourites, ...trades.map(({ instrument }) => instrument)])]);
const details = new Map(instruments.map((instrument) => [instrument.id, instrument]));

const rows = new Map(favourites.map((id) => [id, createRow(byId('instruments'), details.get(id))]));
const positions = trades.map(createPosition);

function createPosition(trade) {
  const card = document.createElement('div');
  card.className = 'position';
  card.innerHTML = `
    <h2></h2>
    <p>${trade.quantity} Lots @ ${trade.price} → <output>-</output></p>
    <span>Stop Loss</span><span>Take Profit</span><span>NET P/L</span>
    <span>${trade.stopLoss || '-'}</span><span>${trade.takeProfit || '-'}</span>
    <span><output>-</output> USD <output>-</output> %</span>`;
  card.querySelector('h2').textContent = details.get(trade.instrument).name;
  byId('portfolio').append(card);
  // The "-" in each output gives it a text node to keep. Document order decides which is which:
  // price, profit, percent.
  const [price, profit, percent] = [...card.querySelectorAll('output')].map(({ firstChild }) => firstChild);
  return { trade, price, profit, percent };
}

/**
 * A long position closes at the bid and a short one at the offer, so a positive gain is a profit
 * either way. LONG from 1.0800 with a bid of 1.0851 gains 0.0051; 2 lots of 100,000 at a
 * conversion of 1 make 510.
 */
function outcomeOf({ direction, price, quantity, instrument }, { bids, offers, homeConversion }) {
  const closing = (direction === 'LONG' ? bids : offers)[0].price;
  const gain = direction === 'LONG' ? closing - price : price - closing;
  return { closing, gain, profit: gain * quantity * details.get(instrument).contractSize * homeConversion.bid };
}

function showPositions(price) {
  for (const position of positions) {
    // Several positions can share an instrument, so the loop goes on after a match.
    if (position.trade.instrument !== price.instrument) continue;
    const { closing, gain, profit } = outcomeOf(position.trade, price);
    write(position.price, String(closing));
    write(position.profit, money.format(profit));
    write(position.percent, money.format((100 * gain) / position.trade.price));
  }
}

const volume = document.querySelector('input');
const writeIn = (id, text) => write(byId(id).firstChild, text);
let lastPrice;

/**
 * The stream passes a price; the volume field passes none and gets the last one again. Before the
 * first price there is nothing to show.
 */
function showTicket(price = lastPrice) {
  lastPrice = price;
  if (!price) return;
  const [bid, offer] = [price.bids[0].price, price.offers[0].price];
  const { percentage, pips } = price.dailyChanges.change;
  const units = Number(volume.value) * LOT;
  const own = trades.filter(({ instrument }) => instrument === price.instrument);
  writeIn('change', `${percentage}% / ${pips} Pips`);
  // An empty volume counts as 0 and gives a dash. With 0.5 lots, 50,000 units make a pip worth
  // 5.00.
  writeIn('pip', units ? money.format(units * 0.0001) : '—');
  writeIn('value', units ? money.format(units * offer) : '—');
  writeIn('profit', money.format(own.reduce((sum, trade) => sum + outcomeOf(trade, price).profit, 0)));
  writeIn('sell', `SELL ${bid.toFixed(4)}`);
  writeIn('buy', `BUY ${offer.toFixed(4)}`);
  writeIn('spread', ((offer - bid) * 10_000).toFixed(1));
}

const includeHomeConversions = true;
const streams = {
  instruments: () =>
    followPrices(favourites.slice(0, VISIBLE_ROWS), (price) => showPrice(rows.get(price.instrument), price)),
  portfolio: () =>
    followPrices(
      trades.slice(0, VISIBLE_POSITIONS).map(({ instrument }) => instrument),
      showPositions,
      { includeHomeConversions },
    ),
  ticket: () => followPrices(['EURUSD'], showTicket, { includeHomeConversions }),
};

/**
 * The keys of `streams` are also element ids, so a tab's `aria-controls` has to be one of them.
 */
function show(screen) {
  for (const name of Object.keys(streams)) byId(name).hidden = name !== screen;
  byId('home').hidden = screen === 'ticket';
  // The promise lasts as long as the stream, so it isn't awaited.
  void streams[screen]();
}

for (const tab of document.querySelectorAll('[role=tab]'))
  tab.addEventListener('click', () => show(tab.getAttribute('aria-controls')));
document.querySelector('[data-side=buy]').addEventListener('click', () => show('ticket'));
byId('cancel').addEventListener('click', () => show('instruments'));
// The arrow function keeps the input event from being taken for a price.
volume.addEventListener('input', () => showTicket());
show('instruments');
