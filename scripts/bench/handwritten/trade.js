// Page with two tabs and an order ticket. As in the app, each of them streams only the prices that it shows.
import { fetchInstruments, fetchJson, streamPrices } from './gateway.js';
import { createPriceRow, setText, updatePriceRow } from './rows.js';

const VISIBLE_ROWS = 8;
const VISIBLE_POSITIONS = 4;
const UNITS_PER_LOT = 100_000;

const getElement = (id) => document.getElementById(id);
const moneyFormat = new Intl.NumberFormat('en', { minimumFractionDigits: 2, maximumFractionDigits: 2 });

/**
 * The page is built from these answers in order: ids first, then the details of those instruments,
 * then rows and cards that look them up.
 */
const favourites = (await fetchJson('/instruments/favourites')).data.map(({ id }) => id);
const trades = await fetchJson('/trades?offset=0&limit=20');
const instruments = await fetchInstruments([
  ...new Set([...favourites, ...trades.map(({ instrument }) => instrument)]),
]);
/**
 * Names, icons, number formats and contract sizes are all looked up here by instrument id, for
 * favourites as well as traded instruments.
 */
const details = new Map(instruments.map((instrument) => [instrument.id, instrument]));

const rows = new Map(favourites.map((id) => [id, createPriceRow(getElement('instruments'), details.get(id))]));
const positions = trades.map(createPositionCard);

/**
 * Returns the trade with the three text nodes that change. They exist because each output starts
 * with a "-", and they are matched by their order in the markup.
 */
function createPositionCard(trade) {
  const card = document.createElement('div');
  card.className = 'position';
  card.innerHTML = `
    <h2></h2>
    <p>${trade.quantity} Lots @ ${trade.price} → <output>-</output></p>
    <span>Stop Loss</span><span>Take Profit</span><span>NET P/L</span>
    <span>${trade.stopLoss || '-'}</span><span>${trade.takeProfit || '-'}</span>
    <span><output>-</output> USD <output>-</output> %</span>`;
  card.querySelector('h2').textContent = details.get(trade.instrument).name;
  getElement('portfolio').append(card);
  const [price, profit, percent] = [...card.querySelectorAll('output')].map(({ firstChild }) => firstChild);
  return { trade, price, profit, percent };
}

/**
 * What closing the trade now would bring, in the home currency. A SHORT from 1.0900 with an offer
 * of 1.0853 gains 0.0047; 1 lot of 100,000 at a conversion of 1 makes 470. The price must include
 * `homeConversion`, so the stream has to ask for it.
 */
function calculateProfit({ direction, price, quantity, instrument }, { bids, offers, homeConversion }) {
  const closing = (direction === 'LONG' ? bids : offers)[0].price;
  const gain = direction === 'LONG' ? closing - price : price - closing;
  return { closing, gain, profit: gain * quantity * details.get(instrument).contractSize * homeConversion.bid };
}

function updatePositionCards(price) {
  for (const position of positions) {
    if (position.trade.instrument !== price.instrument) continue;
    const { closing, gain, profit } = calculateProfit(position.trade, price);
    setText(position.price, String(closing));
    setText(position.profit, moneyFormat.format(profit));
    // Relative to the opening price, so the quantity plays no part: 0.0047 from 1.0900 shows as
    // 0.43.
    setText(position.percent, moneyFormat.format((100 * gain) / position.trade.price));
  }
}

const volume = document.querySelector('input');
const setElementText = (id, text) => setText(getElement(id).firstChild, text);
let lastPrice;

/**
 * Runs for each streamed price and, without an argument, for each change of the volume. The
 * remembered price lets the amounts follow the typing between two prices.
 */
function updateTicket(price = lastPrice) {
  lastPrice = price;
  // The volume can change before any price has arrived.
  if (!price) return;
  const [bid, offer] = [price.bids[0].price, price.offers[0].price];
  const { percentage, pips } = price.dailyChanges.change;
  const units = Number(volume.value) * UNITS_PER_LOT;
  const openTrades = trades.filter(({ instrument }) => instrument === price.instrument);
  setElementText('change', `${percentage}% / ${pips} Pips`);
  // Zero or unreadable volumes show a dash instead of an amount.
  setElementText('pip', units ? moneyFormat.format(units * 0.0001) : '—');
  setElementText('value', units ? moneyFormat.format(units * offer) : '—');
  setElementText(
    'profit',
    moneyFormat.format(openTrades.reduce((sum, trade) => sum + calculateProfit(trade, price).profit, 0)),
  );
  setElementText('sell', `SELL ${bid.toFixed(4)}`);
  setElementText('buy', `BUY ${offer.toFixed(4)}`);
  // Pips of 0.0001, which suits the ticket's EURUSD: 1.0851 and 1.0853 give 2.0.
  setElementText('spread', ((offer - bid) * 10_000).toFixed(1));
}

const includeHomeConversions = true;
/**
 * Only visible instruments are streamed, though all rows and cards exist. A card further down
 * still updates if it shares an instrument with a visible one.
 */
const startStreamByScreen = {
  instruments: () =>
    streamPrices(favourites.slice(0, VISIBLE_ROWS), (price) => updatePriceRow(rows.get(price.instrument), price)),
  portfolio: () =>
    streamPrices(
      trades.slice(0, VISIBLE_POSITIONS).map(({ instrument }) => instrument),
      updatePositionCards,
      { includeHomeConversions },
    ),
  ticket: () => streamPrices(['EURUSD'], updateTicket, { includeHomeConversions }),
};

/**
 * Starting the screen's stream also ends that of the screen before, since `streamPrices` keeps
 * only one open.
 */
function showScreen(screen) {
  for (const name of Object.keys(startStreamByScreen)) getElement(name).hidden = name !== screen;
  getElement('home').hidden = screen === 'ticket';
  void startStreamByScreen[screen]();
}

for (const tab of document.querySelectorAll('[role=tab]'))
  tab.addEventListener('click', () => showScreen(tab.getAttribute('aria-controls')));
document.querySelector('[data-side=buy]').addEventListener('click', () => showScreen('ticket'));
getElement('cancel').addEventListener('click', () => showScreen('instruments'));
// Called without the event, which would otherwise replace the last price.
volume.addEventListener('input', () => updateTicket());
showScreen('instruments');
