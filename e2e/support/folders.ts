import { join } from 'node:path';

const root = join(__dirname, '..', '..');

/** What tests leave behind and may be deleted at any time. */
export const cacheFolder = join(root, '.cache');

/** The built page; another build of it can be named for a try. */
export const distFolder = join(root, process.env.JOURNEYS_DIST ?? 'dist');
