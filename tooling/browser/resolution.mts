import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

import type { UserConfig } from 'vite';

export const projectRoot = fileURLToPath(new URL('../..', import.meta.url));

const plainEndings = ['.tsx', '.ts', '.mts', '.mjs', '.js', '.jsx', '.json'];

/** A file's browser variant (`video.web.tsx`) wins over the phone's. */
export const extensions = ['.web.tsx', '.web.ts', '.web.mjs', '.web.js', ...plainEndings];

/** How the preview and the tests find the browser's form of every import. */
export const browserResolution = {
  alias: [
    {
      find: /^react-native$/,
      replacement: fileURLToPath(new URL('reactNative.js', import.meta.url)),
    },
    // `react-native-svg` still asks for it, and the toolkit no longer brings it.
    {
      find: '@react-native/assets-registry/registry',
      replacement: 'react-native-web/dist/modules/AssetRegistry',
    },
  ],
  extensions,
  mainFields: ['browser', 'module', 'main'],
} satisfies UserConfig['resolve'];

/** The globals that the phone's bundler provides, and that libraries take for granted. */
export function phoneGlobals({ development }: { development: boolean }) {
  return { __DEV__: JSON.stringify(development), global: 'globalThis' };
}

export function listDependencies(): string[] {
  const { dependencies }: { dependencies: Record<string, string> } = JSON.parse(
    readFileSync(new URL('../../package.json', import.meta.url), 'utf8'),
  );
  return Object.keys(dependencies);
}
