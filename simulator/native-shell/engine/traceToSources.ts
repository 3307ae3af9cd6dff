import { existsSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { relative } from 'node:path';

const maps = new Map<string, SourceMap | undefined>();

function mapOf(bundle: string): SourceMap | undefined {
  if (!maps.has(bundle)) {
    const file = `${bundle}.map`;
    const map = existsSync(file)
      ? new SourceMap(JSON.parse(readFileSync(file, 'utf8')))
      : undefined;
    maps.set(bundle, map);
  }
  return maps.get(bundle);
}

/** The file and line of the project that a place in the bundle comes from. Both count from 0. */
export function sourceOf(bundle: string, line: number, column: number): string | undefined {
  const entry = mapOf(bundle)?.findEntry(line, column);
  if (!entry || !('originalSource' in entry)) return undefined;
  return `${relative(process.cwd(), entry.originalSource)}:${entry.originalLine + 1}`;
}

/** Names files of the project in a stack, where it names lines of the bundle. */
export function traceToSources(stack: string, bundle: string): string {
  if (!stack.includes(bundle)) return stack;

  return stack.replaceAll(/([^\s(]+):(\d+):(\d+)/g, (place, file, line, column) => {
    if (file !== bundle) return place;
    return sourceOf(bundle, Number(line) - 1, Number(column) - 1) ?? place;
  });
}
