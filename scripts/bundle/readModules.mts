import { existsSync, readFileSync } from 'node:fs';

import { listSources } from './listSources.mts';

const LIBRARY = /node_modules\/(@[^/]+\/[^/]+|[^/]+)/;
const ROOM = /\b(src\/[^/]+)\//;

export interface BundledModule {
  id: number;
  /** Those that it imports, at once or later. */
  imports: readonly number[];
  /** In characters. */
  size: number;
  /** A library, or a folder such as `src/sleep`. */
  owner: string;
}

/**
 * In a release bundle a module is `__d(function…},id,[imports]);` or `…},id);`, on lines of its own. An
 * import of what isn't installed is `null`.
 */
const MODULES = /^__d\([\s\S]*?\},(\d+)(?:,\[([\w,]*)\])?\);$/gm;

const ownerOf = (file: string | undefined) =>
  (file && (LIBRARY.exec(file)?.[1] ?? ROOM.exec(file)?.[1])) || "the bundler's own";

/** Empty if there is no such bundle. */
export function readModules(bundleFile: string): BundledModule[] {
  if (!existsSync(bundleFile)) return [];
  const sources = listSources(readFileSync(`${bundleFile}.map`, 'utf8'));
  const filesByLine = new Map(sources.map(({ file, line }) => [line, file]));

  const code = readFileSync(bundleFile, 'utf8');
  let line = 0;
  let position = 0;
  return [...code.matchAll(MODULES)].map(({ 0: text, 1: id, 2: imports = '', index }) => {
    while (position < index) if (code[position++] === '\n') line++;
    return {
      id: Number(id),
      imports: (imports.match(/\d+/g) ?? []).map(Number),
      size: text.length,
      owner: ownerOf(filesByLine.get(line)),
    };
  });
}
