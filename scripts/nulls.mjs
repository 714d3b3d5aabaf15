// `npm run nulls` sets each field of the back ends' answers to null, one at a time, on the screens that read it, and each
// word in capitals to one that the app doesn't know. It tells which screens go, or say what isn't so.
// `npm run nulls -- cards home` goes these ways alone (test/nulls/visits.ts).
import { availableParallelism } from 'node:os';
import { ensureInstalled } from './install.mjs';
import { tool } from './tool.mjs';

ensureInstalled();

const go = (ways) =>
  tool('jest', ['test/nulls/', '--selectProjects', 'app', '--runInBand'], { shown: true, env: { NULLS: ways } });

const names = process.argv.slice(2);
const crews = availableParallelism();
const shares = names.length > 0 ? [names.join()] : Array.from({ length: crews }, (_, crew) => `${crew + 1}/${crews}`);
const results = await Promise.all(shares.map(go));
process.exit(results.every(({ passed }) => passed) ? 0 : 1);
