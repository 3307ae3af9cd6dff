import { esmExternalRequirePlugin, type Plugin } from 'vite';
import { defineConfig } from 'vitest/config';

import { FOR_THE_PHONE_ALONE } from './tooling/browser/prebundledLibraries.mts';
import {
  browserResolution,
  extensions,
  listDependencies,
  phoneGlobals,
} from './tooling/browser/resolution.mts';

// The zone of the simulated phone in tests, for what asks `Date` or `Intl` and not luxon.
process.env.TZ = 'Europe/Berlin';
// Its language is English: "C" is there on every machine.
process.env.LC_ALL = 'C.UTF-8';

/**
 * Only ends a test that hangs: on a machine that others use too, the longest take more than two
 * minutes. One that is cut off goes on within the tests after it, and they fail as well.
 */
const HANGS_AFTER_MS = 10 * 60_000;

/** Those imported by path, those that call on Node, and React, which the testing library shares. */
const LOADED_AS_THEY_ARE = [
  '@noble/hashes',
  '@sayem314/react-native-keep-awake',
  '@smithy/signature-v4',
  'lucide-react-native',
  'protobufjs',
  'react',
  'react-dom',
  'react-native',
  'uuid',
];

/** Further entries of bundled libraries. One that is left out loads a second copy of its library. */
const FURTHER_ENTRIES = [
  '@apollo/client/cache',
  '@apollo/client/errors',
  '@apollo/client/link',
  '@apollo/client/link/context',
  '@apollo/client/link/error',
  '@apollo/client/link/http',
  '@apollo/client/link/retry',
  '@apollo/client/react',
  '@apollo/client/utilities',
];

/**
 * Bundled once into `node_modules/.vite`. The list never depends on which tests run, so runs side
 * by side share that cache, and only a change of the packages or of this file rebuilds it.
 */
const bundledLibraries = listDependencies()
  .filter((name) => !name.startsWith('@expo-google-fonts/'))
  .filter((name) => !FOR_THE_PHONE_ALONE.includes(name) && !LOADED_AS_THEY_ARE.includes(name))
  .concat(FURTHER_ENTRIES);

/** Node can't import a library's pictures and fonts: each stands for its path, as ours do. */
const assetsAsPaths: Plugin = {
  name: 'assets-as-paths',
  resolveId: {
    filter: { id: /\.(png|jpe?g|gif|webp|ttf|otf)$/ },
    handler: (path) => `\0asset:${path}.js`,
  },
  load: {
    filter: { id: /^\0asset:/ },
    handler: (id) => `export default ${JSON.stringify(id.slice('\0asset:'.length, -'.js'.length))}`,
  },
};

/** A bundle is a module, where a library's `require` of the shared React can't stay. */
const requireAsImport = esmExternalRequirePlugin({ external: [/^react\/jsx-/] });

export default defineConfig({
  test: {
    // Most of a short run is spent on compiling the application. CI starts without it, and afresh.
    fsModuleCache: !process.env.CI,
    fsModuleCachePath: 'build/check/modules',
    projects: [
      {
        resolve: browserResolution,
        define: phoneGlobals({ development: true }),
        test: {
          name: 'application',
          include: ['{src,simulator}/**/*.test.{ts,tsx,mts}'],
          environment: 'happy-dom',
          // Files share a worker, which is several times faster. The set-up cleans between them.
          isolate: false,
          // A thread that ends gives back a gigabyte, and holds up the others for seconds.
          pool: 'forks',
          setupFiles: ['simulator/testing/setUp.ts'],
          testTimeout: HANGS_AFTER_MS,
          hookTimeout: HANGS_AFTER_MS,
          expect: { poll: { timeout: 60_000 } },
          server: { deps: { inline: ['lucide-react-native'] } },
          deps: {
            optimizer: {
              client: {
                enabled: true,
                include: bundledLibraries,
                exclude: ['react-dom'],
                rolldownOptions: {
                  resolve: { extensions },
                  plugins: [assetsAsPaths, requireAsImport],
                },
              },
            },
          },
        },
      },
      {
        test: {
          name: 'tools',
          include: ['{scripts,tooling}/**/*.test.{ts,mts}'],
          pool: 'forks',
          testTimeout: HANGS_AFTER_MS,
        },
      },
    ],
  },
});
