import { existsSync, statSync } from 'node:fs';
import { join } from 'node:path';

import { projectRoot } from '../../tooling/browser/resolution.mts';

export const bundleFolder = join(projectRoot, 'build/bundles');

export const bundleFiles = {
  android: join(bundleFolder, 'android/index.android.bundle'),
  'android bytecode': join(bundleFolder, 'android/index.android.hbc'),
  ios: join(bundleFolder, 'ios/main.jsbundle'),
  'ios bytecode': join(bundleFolder, 'ios/main.hbc'),
};

/** The name and size of each bundle that has been built. */
export function listBundleSizes(): { name: string; size: string }[] {
  return Object.entries(bundleFiles)
    .filter(([, file]) => existsSync(file))
    .map(([name, file]) => ({ name, size: `${(statSync(file).size / 1e6).toFixed(2)} MB` }));
}
