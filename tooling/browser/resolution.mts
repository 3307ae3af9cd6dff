import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

import type { UserConfig } from 'vite';

export const projectRoot = fileURLToPath(new URL('../..', import.meta.url));

const plainEndings = ['.tsx', '.ts', '.mts', '.mjs', '.js', '.jsx', '.json'];

/**
 * File extensions in the order in which they are tried. A file's browser variant (`video.web.tsx`)
 * comes before the phone's.
 */
export const extensions = ['.web.tsx', '.web.ts', '.web.mjs', '.web.js', ...plainEndings];

/** Settings by which the preview and the tests find the browser's form of every import. */
export const browserResolution = {
  alias: [
    {
      find: /^react-native$/,
      replacement: fileURLToPath(new URL('reactNative.js', import.meta.url)),
    },
    // `react-native-svg` still imports this file, which the toolkit no longer has.
    {
      find: '@react-native/assets-registry/registry',
      replacement: 'react-native-web/dist/modules/AssetRegistry',
    },
  ],
  extensions,
  mainFields: ['browser', 'module', 'main'],
} satisfies UserConfig['resolve'];

/** Globals that the phone's bundler provides, and that libraries expect. */
export function phoneGlobals({ development }: { development: boolean }) {
  return { __DEV__: JSON.stringify(development), global: 'globalThis' };
}

export function listDependencies(): string[] {
  const { dependencies }: { dependencies: Record<string, string> } = JSON.parse(
    readFileSync(new URL('../../package.json', import.meta.url), 'utf8'),
  );
  return Object.keys(dependencies);
}
