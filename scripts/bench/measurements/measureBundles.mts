import { bundleFiles, listBundleSizes } from '../../bundle/bundleFiles.mts';
import { listContents } from '../../bundle/listContents.mts';
import type { Measurement } from '../Measurement.mts';

/** Smaller parts would only hide the ones that matter. */
const LEAST_LISTED = 50_000;

export const measureBundles: Measurement = () => {
  const sizes = listBundleSizes();
  if (sizes.length === 0) return [{ name: 'bundles', value: 'none yet: npm run bundle' }];
  return [
    ...sizes.map(({ name, size }) => ({ name: `bundle as last built, ${name}`, value: size })),
    ...listContents(bundleFiles.android)
      .filter(({ size }) => size >= LEAST_LISTED)
      .map(({ owner, size }) => ({
        name: `  of android's: ${owner}`,
        value: `${Math.round(size / 1000)} kB`,
      })),
  ];
};
