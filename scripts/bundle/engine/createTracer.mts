import { relative } from 'node:path';

import { FlattenMap, originalPositionFor, type TraceMap } from '@jridgewell/trace-mapping';

import { projectRoot } from '../../../tooling/browser/resolution.mts';

/** A script that is part of a larger one. */
export interface ScriptPart {
  /** The number of the part's first line, counted from 1. */
  firstLine: number;
  readMap: () => string;
}

/**
 * Translates positions in the script into files and lines of the project, wherever a text names
 * them.
 */
export function createTracer(script: string, parts: readonly ScriptPart[]) {
  const maps = new Map<ScriptPart, TraceMap>();

  function sourceOf(line: number, column: number): string | undefined {
    const part = parts.findLast(({ firstLine }) => firstLine <= line);
    if (!part) return undefined;
    const map = maps.get(part) ?? new FlattenMap(part.readMap());
    maps.set(part, map);
    const found = originalPositionFor(map, {
      line: line - part.firstLine + 1,
      column: column - 1,
    });
    return found.source ? `${relative(projectRoot, found.source)}:${found.line}` : undefined;
  }

  return (text: string): string =>
    text.replaceAll(/([^\s(]+):(\d+):(\d+)/g, (place, file, line, column) =>
      file === script ? (sourceOf(Number(line), Number(column)) ?? place) : place,
    );
}
