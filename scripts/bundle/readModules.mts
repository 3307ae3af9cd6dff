import { existsSync, readFileSync } from 'node:fs';

import { listSources } from './listSources.mts';

const LIBRARY = /node_modules\/(@[^/]+\/[^/]+|[^/]+)/;
const ROOM = /\b(src\/[^/]+)\//;

export interface BundledModule {
  id: number;
  /** The modules that this one imports, at once or later. */
  imports: readonly number[];
  /** The size in characters. */
  size: number;
  /** The module's owner: a library, or a folder such as `src/sleep`. */
  owner: string;
}

/**
 * Matches the modules of a release bundle: `__d(function…},id,[imports]);` or `…},id);`, on their
 * own lines. An import of what isn't installed is `null`.
 */
const MODULES = /^__d\([\s\S]*?\},(\d+)(?:,\[([\w,]*)\])?\);$/gm;

const ownerOf = (file: string | undefined) =>
  (file && (LIBRARY.exec(file)?.[1] ?? ROOM.exec(file)?.[1])) || "the bundler's own";

/** Reads the modules of a bundle. Empty if there is no such bundle. */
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
