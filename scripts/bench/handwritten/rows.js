// Instrument row like the app's, but without a framework. Only writes changed values to the DOM.

const FLASH_MS = 2000;
const spreadFormat = new Intl.NumberFormat('en', { minimumFractionDigits: 1, maximumFractionDigits: 1 });

/**
 * Builds the row once and returns the nodes and formats that `updatePriceRow` needs, so that
 * updates don't search the DOM. The single spaces in the markup matter: they create the text nodes
 * that are written to later.
 */
export function createPriceRow(list, { id, name, icons, pipLocation, displayPrecision }) {
  const row = document.createElement('div');
  row.className = 'row';
  row.innerHTML = `
    <div class="icons"></div>
    <div class="name">
      <div class="title"><span></span><svg class="trend" viewBox="0 0 24 24"><path d="M17 7l-10 10M8 7h9v9" /></svg></div>
      <div class="change"> <i> %</i></div>
      <div class="change"> <i> PIPS</i></div>
    </div>
    <div class="quotes">
      <div class="prices">
        <button data-side="sell"><small>SELL</small><span> </span><b> </b><sup> </sup></button>
        <button data-side="buy"><small>BUY</small><span> </span><b> </b><sup> </sup></button>
      </div>
      <div class="spread"> </div>
      <div class="range"><span>L</span><div class="track"><div class="dot"></div></div><span>H</span></div>
    </div>`;
  row.dataset.testid = id;
  row.querySelector('.title span').textContent = name;
  for (const icon of icons) row.querySelector('.icons').append(Object.assign(new Image(), { src: icon }));
  list.append(row);

  // For the buttons this gives the nodes of `span`, `b` and `sup` in that order, which
  // `writePriceParts` relies on.
  const getTextNodes = (selector) => [...row.querySelectorAll(selector)].map((element) => element.firstChild);
  const changes = row.querySelectorAll('.change');
  return {
    pip: 10 ** pipLocation,
    number: new Intl.NumberFormat('en', {
      minimumFractionDigits: displayPrecision,
      maximumFractionDigits: displayPrecision,
    }),
    // Number of digits after the pips, which are the two digits that end at the pip location.
    pipsEnd: displayPrecision + pipLocation,
    sell: getTextNodes('[data-side=sell] :not(small)'),
    buy: getTextNodes('[data-side=buy] :not(small)'),
    spread: row.querySelector('.spread').firstChild,
    changes,
    percent: changes[0].firstChild,
    pips: changes[1].firstChild,
    trendIcon: row.querySelector('.trend'),
    dot: row.querySelector('.dot'),
  };
}

export const setText = (node, text) => {
  if (node.data !== text) node.data = text;
};

/**
 * Splits a price so that its pips can stand out. With 5 decimals and a pip location of -4,
 * `pipsEnd` is 1, and 1.08512 becomes "1.08", "51" and "2".
 */
function writePriceParts([base, pips, pipettes], price, { number, pipsEnd }) {
  const text = number.format(price);
  const end = text.length - pipsEnd;
  // A decimal point among the pips takes one more character: with 1 decimal and a pip location of
  // 0, 4,512.3 becomes "4,5", "12." and "3".
  const start = end - 2 - (text[end - 1] === '.' || text[end - 2] === '.' ? 1 : 0);
  setText(base, text.slice(0, start));
  setText(pips, text.slice(start, end));
  setText(pipettes, text.slice(end));
}

export function updatePriceRow(row, price) {
  const bid = price.bids[0].price;
  const ask = price.offers[0].price;
  const { change, lowPrice, highPrice } = price.dailyChanges;

  writePriceParts(row.sell, bid, row);
  writePriceParts(row.buy, ask, row);
  setText(row.spread, spreadFormat.format((ask - bid) / row.pip));

  const isDown = change.movement === 'DOWN';
  // The sign comes from the movement, so the numbers are written without their own. Anything but
  // DOWN gets a plus.
  const sign = isDown ? '–' : '+';
  setText(row.percent, sign + Math.abs(change.percentage).toFixed(2));
  setText(row.pips, sign + Math.abs(change.pips).toFixed(2));
  // `isDown` is undefined at first, so the first price always sets the class.
  if (isDown !== row.isDown) {
    row.isDown = isDown;
    for (const element of row.changes) element.classList.toggle('down', isDown);
  }

  // Position of the mid price between the day's low and high: 1.0852 between 1.08 and 1.09 gives
  // 52%. Equal bounds give 0 instead of a division by zero.
  const range = highPrice > lowPrice ? ((bid + ask) / 2 - lowPrice) / (highPrice - lowPrice) : 0;
  // Rounds to half a percent, as the app does.
  const shift = Math.round(Math.min(Math.max(range, 0), 1) * 200) / 2;
  if (shift !== row.shift) {
    row.shift = shift;
    row.dot.style.transform = `translateX(${shift}%)`;
  }

  // The first price has nothing to compare with and only sets `last`.
  if (row.last !== undefined && price.chartPrice !== row.last) {
    const direction = price.chartPrice > row.last ? 'up' : 'down';
    // Further moves in the same direction don't restart the timer.
    if (direction !== row.direction) {
      row.direction = direction;
      row.trendIcon.setAttribute('class', `trend ${direction}`);
      // Otherwise the timer of the previous direction would remove the new arrow too early.
      clearTimeout(row.timer);
      row.timer = setTimeout(() => {
        // Lets the next move show its arrow again, even in the same direction.
        row.direction = undefined;
        row.trendIcon.setAttribute('class', 'trend');
      }, FLASH_MS);
    }
  }
  row.last = price.chartPrice;
}
