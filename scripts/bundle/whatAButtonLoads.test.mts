import path from 'node:path';

import { build, type Plugin } from 'vite';
import { expect, test } from 'vitest';

const root = path.resolve(import.meta.dirname, '../..');

/**
 * The files that are run when these are imported. A phone's bundler removes no unused code, so all
 * of them count.
 */
async function listLoaded(entries: string[]) {
  const files: string[] = [];
  const packages = new Set<string>();

  const list: Plugin = {
    name: 'list-loaded',
    enforce: 'pre',
    resolveId(id, importer, { kind }) {
      if (kind === 'dynamic-import') return false;
      if (importer === undefined || /^[.#/\0]/.test(id)) return null;
      packages.add(id);
      return false;
    },
    moduleParsed: ({ id }) => void files.push(path.relative(root, id)),
  };

  await build({
    root,
    configFile: false,
    logLevel: 'silent',
    plugins: [list],
    build: { write: false, minify: false, ssr: true, rolldownOptions: { input: entries } },
  });
  return { files, packages: [...packages] };
}

const FOUNDATION = ['base', 'icons', 'strings', 'text', 'tokens'];

/**
 * Libraries that a button must not load: for charts, long lists, video, web view and pickers, and
 * the entry that holds every icon.
 */
const HEAVY = /^d3-|flash-list|video|webview|picker|slider|^lucide-react-native$/;

test.each(['second-generation', 'buttons'])(
  'a page with a text and a button of ui/%s loads no other part of the kit',
  async (room) => {
    const { files, packages } = await listLoaded([
      'src/ui/text/index.ts',
      `src/ui/${room}/index.ts`,
    ]);

    const roomsOfTheKit = files.flatMap((file) => /^src\/ui\/([^/]+)/.exec(file)?.[1] ?? []);
    expect(new Set(roomsOfTheKit)).toEqual(new Set([...FOUNDATION, room]));
    expect(packages).toContain('react-native');
    expect(packages.filter((name) => HEAVY.test(name))).toEqual([]);
  },
);
