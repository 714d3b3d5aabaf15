// Builds the chart page into the given folder. The output is an HTML page, a classic script and the licences of the
// bundled packages. With `--watch`, rebuilds the script after each change.
import { type BuildOptions, build, context } from 'esbuild';
import { copyFileSync, existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { Locale } from '../src/design-system/foundations/locale/Locale';
import { type Catalogue, lang, type MessageTable } from '../src/design-system/foundations/translations/lang';
import { language } from '../src/design-system/foundations/translations/language';
import { CandlesIntervalMap } from '../src/trading/data/enumerations/candles';
import { type ChartLabels } from '../chart-page/chartLabels';

const collectLicences = require('./bundler/collectLicences') as (files: string[]) => string;

const root = join(__dirname, '..');
const chartLibraryFolder = join(root, 'node_modules/lightweight-charts');
const translationsFolder = join(root, 'src/trading/translations');

const readTranslations = (file: string): MessageTable =>
  existsSync(join(translationsFolder, file))
    ? (JSON.parse(readFileSync(join(translationsFolder, file), 'utf8')) as MessageTable)
    : {};

/** Returns the page's labels in every language of the trading app. */
function getChartLabelsByLanguage() {
  const catalogue: Catalogue = Object.fromEntries(
    Object.values(Locale).map((locale) => [
      locale,
      language(() => [readTranslations(`${locale}.json`), readTranslations(`more/${locale}.json`)]),
    ]),
  );
  const getChartLabels = (locale: Locale) => {
    const translate = (key: string, count?: number) => lang([catalogue], locale, key, { count }) as string;
    const intervals = Object.values(CandlesIntervalMap).map(({ interval, unit, count }) => [
      interval,
      translate(unit, count),
    ]);
    return {
      chart: translate('chart'),
      close: translate('close'),
      intervals: Object.fromEntries(intervals),
    } as ChartLabels;
  };
  return Object.fromEntries(Object.values(Locale).map((locale) => [locale, getChartLabels(locale)]));
}

/** Returns the attribution that the charting library requires: the notice in its code and the link in its README. */
function getAttributionNotice() {
  const banner = /^\/\*!.*?\*\//s.exec(
    readFileSync(join(chartLibraryFolder, 'dist/lightweight-charts.production.mjs'), 'utf8'),
  );
  const link = /a link to <(https:[^>]+)>/.exec(readFileSync(join(chartLibraryFolder, 'README.md'), 'utf8'));
  if (!banner || !link) throw new Error("Couldn't find the licence notice or the link of lightweight-charts.");
  const lines = banner[0].split('\n').map((line) => line.replace(/^\s*(\/\*!|\*\/|\*)\s?/, ''));
  return `${lines.filter((line) => line && !line.startsWith('@')).join('\n')}\n\n${link[1]}\n`;
}

async function buildChartPage(folder: string, isWatching: boolean) {
  mkdirSync(folder, { recursive: true });
  const options: BuildOptions = {
    entryPoints: [join(root, 'chart-page/main.ts')],
    outfile: join(folder, 'chart.js'),
    bundle: true,
    minify: true,
    format: 'iife',
    target: ['chrome90', 'safari15'],
    // Keeps the charting library's licence notice in the script.
    legalComments: 'inline',
    define: { CHART_LABELS: JSON.stringify(getChartLabelsByLanguage()) },
    logLevel: 'error',
  };
  copyFileSync(join(root, 'chart-page/index.html'), join(folder, 'index.html'));
  if (isWatching) {
    await (await context(options)).watch();
    return;
  }
  const { metafile } = await build({ ...options, metafile: true });
  const files = Object.keys(metafile.inputs).map((file) => resolve(file));
  writeFileSync(join(folder, 'LICENSES.txt'), collectLicences(files));
  writeFileSync(join(folder, 'NOTICE'), getAttributionNotice());
}

void buildChartPage(process.argv[2]!, process.argv.includes('--watch'));
