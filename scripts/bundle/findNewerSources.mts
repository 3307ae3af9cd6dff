import { readFileSync, statSync } from 'node:fs';
import { isAbsolute } from 'node:path';

import { listSources } from './listSources.mts';

/** The files in a bundle that have changed, or gone, since it was built. */
export function findNewerSources(bundleFile: string): string[] {
  const builtAt = statSync(bundleFile).mtimeMs;
  const files = listSources(readFileSync(`${bundleFile}.map`, 'utf8')).map(({ file }) => file);
  return files.filter((file) => {
    // The bundler's own prelude has no source file.
    if (!isAbsolute(file)) return false;
    const found = statSync(file, { throwIfNoEntry: false });
    return !found || found.mtimeMs > builtAt;
  });
}
