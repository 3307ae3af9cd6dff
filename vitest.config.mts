import { defineConfig } from 'vitest/config';

import { browserResolution, phoneGlobals } from './tooling/browser/resolution.mts';

export default defineConfig({
  resolve: browserResolution,
  define: phoneGlobals({ development: true }),
  test: {
    environment: 'happy-dom',
    include: ['{src,simulator,scripts,tooling}/**/*.test.{ts,tsx,mts}'],
  },
});
