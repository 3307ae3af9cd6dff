import { listBundleSizes } from '../../bundle/bundleFiles.mts';
import type { Measurement } from '../Measurement.mts';

export const measureBundles: Measurement = () => {
  const sizes = listBundleSizes();
  if (sizes.length === 0) return [{ name: 'bundles', value: 'none yet: npm run bundle' }];
  return sizes.map(({ name, size }) => ({ name: `bundle as last built, ${name}`, value: size }));
};
