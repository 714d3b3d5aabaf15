import { join } from 'node:path';

const root = join(__dirname, '..', '..');

/** Temporary files of the tests. They can be deleted at any time. */
export const cacheFolder = join(root, '.cache');

/** Folder with the built page. The environment variable `JOURNEYS_DIST` selects another build. */
export const distFolder = join(root, process.env.JOURNEYS_DIST ?? 'dist');
