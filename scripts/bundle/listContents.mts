import { existsSync, readFileSync } from 'node:fs';

import { eachMapping, TraceMap } from '@jridgewell/trace-mapping';

const LIBRARY = /node_modules\/(@[^/]+\/[^/]+|[^/]+)/;
const ROOM = /\b(src\/[^/]+)\//;

const ownerOf = (source: string | null) =>
  (source && (LIBRARY.exec(source)?.[1] ?? ROOM.exec(source)?.[1])) ?? "the bundler's own";

/** What each library and each room adds to a bundle, in characters, the largest first. */
export function listContents(bundleFile: string): { owner: string; size: number }[] {
  if (!existsSync(bundleFile)) return [];
  const lines = readFileSync(bundleFile, 'utf8').split('\n');
  const sizes = new Map<string, number>();
  let last: { line: number; column: number; owner: string } | undefined;

  eachMapping(new TraceMap(readFileSync(`${bundleFile}.map`, 'utf8')), (mapping) => {
    const { generatedLine: line, generatedColumn: column, source } = mapping;
    if (last) {
      const end = last.line === line ? column : (lines[last.line - 1]?.length ?? last.column);
      sizes.set(last.owner, (sizes.get(last.owner) ?? 0) + end - last.column);
    }
    last = { line, column, owner: ownerOf(source) };
  });

  return [...sizes]
    .map(([owner, size]) => ({ owner, size }))
    .toSorted((one, other) => other.size - one.size);
}
