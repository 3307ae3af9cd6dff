import { readFileSync, statSync } from 'node:fs';
import { isAbsolute } from 'node:path';

import { readSources } from './readSources.mts';

/** The files in a bundle that have changed, or gone, since it was built. */
export function findNewerSources(bundleFile: string): string[] {
  const builtAt = statSync(bundleFile).mtimeMs;
  return readSources(readFileSync(`${bundleFile}.map`, 'utf8')).filter((source) => {
    // The bundler's own prelude has no source file.
    if (!isAbsolute(source)) return false;
    const file = statSync(source, { throwIfNoEntry: false });
    return !file || file.mtimeMs > builtAt;
  });
}
