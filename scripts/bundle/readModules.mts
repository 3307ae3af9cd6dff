import { existsSync, readFileSync } from 'node:fs';

import { decodedMappings, FlattenMap } from '@jridgewell/trace-mapping';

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
 * own lines.
 */
const MODULES = /^__d\([\s\S]*?\},(\d+)(?:,\[([\d,]*)\])?\);$/gm;

const ownerOf = (source: string | null | undefined) =>
  (source && (LIBRARY.exec(source)?.[1] ?? ROOM.exec(source)?.[1])) || "the bundler's own";

/** Reads the modules of a bundle. Empty if there is no such bundle. */
export function readModules(bundleFile: string): BundledModule[] {
  if (!existsSync(bundleFile)) return [];
  const map = new FlattenMap(readFileSync(`${bundleFile}.map`, 'utf8'));
  const sourcesByLine = decodedMappings(map).map((segments) => {
    const segment = segments.find(({ length }) => length > 1);
    return segment && map.sources[segment[1] ?? -1];
  });

  const code = readFileSync(bundleFile, 'utf8');
  let line = 0;
  let position = 0;
  return [...code.matchAll(MODULES)].map(({ 0: text, 1: id, 2: imports = '', index }) => {
    while (position < index) if (code[position++] === '\n') line++;
    return {
      id: Number(id),
      imports: imports.split(',').filter(Boolean).map(Number),
      size: text.length,
      owner: ownerOf(sourcesByLine[line]),
    };
  });
}
