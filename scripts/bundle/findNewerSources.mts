import { readFileSync, statSync } from 'node:fs';
import { isAbsolute } from 'node:path';

/** The files in a bundle that have changed, or gone, since it was built. */
export function findNewerSources(bundleFile: string): string[] {
  const { sources }: { sources: string[] } = JSON.parse(readFileSync(`${bundleFile}.map`, 'utf8'));
  const builtAt = statSync(bundleFile).mtimeMs;
  return sources.filter((source) => {
    // The bundler's own prelude has no file.
    if (!isAbsolute(source)) return false;
    const file = statSync(source, { throwIfNoEntry: false });
    return !file || file.mtimeMs > builtAt;
  });
}
