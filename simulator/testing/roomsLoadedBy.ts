import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';

const SOURCE = path.resolve('src');
/**
 * Matches imports that load code, which excludes imports of types and those that wait for a call.
 */
const STATIC_IMPORT = /^(?:import|export) (?!type )(?:[\w\s{},*$]+ from )?'([#.][^']*)';$/gm;

/** The path of an alias, as "imports" in package.json has it. */
function pathOfName(name: string): string {
  const inSource = name
    .replace(/^#manifest\/(.*)/, '$1/manifest')
    .replace(/^#presentation-manifest\/(.*)/, '$1/presentationManifest');
  return path.join(SOURCE, inSource.replace('#', ''));
}

function findFile(specifier: string, importer: string): string | undefined {
  const stem = specifier.startsWith('#')
    ? pathOfName(specifier)
    : path.resolve(path.dirname(importer), specifier);
  return ['.ts', '.tsx', '/index.ts'].map((ending) => stem + ending).find(existsSync);
}

/**
 * The other rooms that are loaded when this one is imported, such as "#platform/metrics", sorted.
 */
export function roomsLoadedBy(face: string): string[] {
  const faces = new Set<string>();
  const files = new Set([path.join(SOURCE, face.slice(1), 'index.ts')]);

  for (const file of files) {
    for (const [, specifier = ''] of readFileSync(file, 'utf8').matchAll(STATIC_IMPORT)) {
      if (specifier.startsWith('#')) faces.add(specifier);
      const imported = findFile(specifier, file);
      if (imported) files.add(imported);
    }
  }
  return [...faces].sort();
}
