import { journey } from './support/journey';

/** Jumps through a table and looks, before the page can answer, for places without a row. */
function blankPlaces(table: Element) {
  const { left, top, bottom } = table.getBoundingClientRect();
  let count = 0;
  for (let part = 0; part <= 20; part += 1) {
    table.scrollTop = ((part * 7) % 20) * (table.scrollHeight / 20);
    for (let y = top + 50; y < bottom - 4; y += 20)
      if (!document.elementFromPoint(left + 60, y)?.closest('[role=row]')) count += 1;
  }
  return count;
}

journey('a table of a thousand rows has no empty area, however fast it is scrolled', async ({ open }) => {
  const page = await open('screen=Gallery&search=Table', { size: 'wide' });
  const table = page.getByRole('table', { name: 'Payments', exact: true });
  await table.getByText('P-10005').waitFor();
  expect(await table.evaluate(blankPlaces)).toBe(0);
  await table.evaluate((area) => {
    area.scrollTop = area.scrollHeight;
  });
  await table.getByText('P-10999').waitFor();
});

journey('on a phone the header and the pinned column stay while the keys scroll the rest', async ({ open }) => {
  const page = await open('screen=Gallery&search=Table');
  const table = page.getByRole('table', { name: 'Payments', exact: true });
  const corner = table.getByRole('columnheader', { name: 'Ticket' });
  await table.focus();
  const before = await corner.boundingBox();
  await table.evaluate((area) => {
    area.scrollLeft = area.scrollWidth;
  });
  await page.keyboard.press('End');
  const last = table.getByRole('cell', { name: 'P-10999' });
  await last.waitFor();
  expect(await table.evaluate((area) => area.scrollLeft)).toBeGreaterThan(0);
  expect(await corner.boundingBox()).toEqual(before);
  expect((await last.boundingBox())?.x).toBe(before?.x);
});
