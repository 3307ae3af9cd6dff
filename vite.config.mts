import path from 'node:path';

import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';

import { cloudOverHttp } from './tooling/browser/cloudOverHttp.mts';
import { listPrebundledLibraries } from './tooling/browser/prebundledLibraries.mts';
import {
  browserResolution,
  extensions,
  phoneGlobals,
  projectRoot,
} from './tooling/browser/resolution.mts';

const root = path.join(projectRoot, 'simulator/preview');
const pages = ['index.html', 'application.html'];

export default defineConfig(({ command }) => ({
  root,
  appType: 'mpa',
  plugins: [react(), cloudOverHttp()],
  resolve: browserResolution,
  define: phoneGlobals({ development: command === 'serve' }),
  server: { host: '127.0.0.1', strictPort: true },
  optimizeDeps: {
    // A fixed list: no page reloads for a library that is found late, and all servers that run
    // in one checkout can share one cache.
    noDiscovery: true,
    include: listPrebundledLibraries(),
    rolldownOptions: { resolve: { extensions } },
  },
  build: {
    outDir: path.join(projectRoot, 'build/preview'),
    emptyOutDir: true,
    // The preview never travels over a network.
    chunkSizeWarningLimit: Infinity,
    reportCompressedSize: false,
    rolldownOptions: { input: pages.map((page) => path.join(root, page)) },
  },
}));
