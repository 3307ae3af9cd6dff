import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import path from 'node:path';

import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';

import { cloudOverHttp } from './tooling/browser/cloudOverHttp.mts';
import { importsAtOnce, phoneScripts } from './tooling/browser/phoneScripts.mts';
import { listPrebundledLibraries } from './tooling/browser/prebundledLibraries.mts';
import {
  browserResolution,
  extensions,
  phoneGlobals,
  projectRoot,
} from './tooling/browser/resolution.mts';

const root = path.join(projectRoot, 'simulator/preview');
const pages = ['index.html', 'application.html'];

function fingerprintOf(file: string): string {
  return createHash('sha256')
    .update(readFileSync(path.join(projectRoot, file)))
    .digest('hex');
}

export default defineConfig(({ command }) => ({
  root,
  appType: 'mpa',
  plugins: [react(), cloudOverHttp(), importsAtOnce()],
  resolve: browserResolution,
  define: phoneGlobals({ development: command === 'serve' }),
  server: { host: '127.0.0.1', strictPort: true },
  optimizeDeps: {
    // A fixed list: no page reloads for a library that is found late, and all servers that run
    // in one checkout can share one cache.
    noDiscovery: true,
    include: listPrebundledLibraries(),
    rolldownOptions: {
      resolve: { extensions },
      // The libraries are bundled with our toolkit in them, and the cache goes by these options.
      plugins: [{ name: `toolkit-${fingerprintOf('tooling/browser/reactNative.js')}` }],
    },
  },
  build: {
    outDir: path.join(projectRoot, 'build/preview'),
    emptyOutDir: true,
    // The preview never travels over a network.
    chunkSizeWarningLimit: Infinity,
    reportCompressedSize: false,
    modulePreload: false,
    // The simulated phone knows a sound by its file's name.
    assetsInlineLimit: (file) => (file.endsWith('.mp3') ? false : undefined),
    rolldownOptions: {
      input: pages.map((page) => path.join(root, page)),
      output: phoneScripts(),
      // A module of the one later script may be imported both ways.
      checks: { ineffectiveDynamicImport: false, ineffectiveChunkOptimization: false },
    },
  },
}));
