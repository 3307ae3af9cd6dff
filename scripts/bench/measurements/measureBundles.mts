/*
 * Reports the sizes of bundles that were built earlier, and builds nothing itself. The totals come
 * first, then what each domain adds, then the larger remaining parts. The breakdown is read from
 * the Android bundle alone.
 */
import { bundleFiles, listBundleSizes } from '../../bundle/bundleFiles.mts';
import { listContents, listWhatDomainsAdd, type Part } from '../../bundle/listContents.mts';
import { readModules } from '../../bundle/readModules.mts';
import type { Measurement } from '../Measurement.mts';

/** The smallest parts to list. Smaller ones would only hide those that matter. */
const LEAST_LISTED = { shared: 50_000, brought: 10_000 };

/**
 * Counts 1,000 bytes to the kilobyte, so 12,600 becomes '13 kB'.
 */
const inKilobytes = ({ size }: Part) => `${Math.round(size / 1000)} kB`;

export const measureBundles: Measurement = () => {
  const sizes = listBundleSizes();
  if (sizes.length === 0) return [{ name: 'bundles', value: 'none yet: npm run bundle' }];

  const modules = readModules(bundleFiles.android);
  const domains = listWhatDomainsAdd(modules);
  // Domains already have their own lines, so they are left out of the shared parts below.
  const isDomain = (owner: string) => domains.some((domain) => domain.owner === owner);
  return [
    ...sizes.map(({ name, size }) => ({ name: `bundle as last built, ${name}`, value: size })),
    ...domains.flatMap((domain) => [
      { name: `  added by ${domain.owner}`, value: inKilobytes(domain) },
      ...domain.brings
        .filter(({ size }) => size >= LEAST_LISTED.brought)
        .map((part) => ({ name: `    with ${part.owner}`, value: inKilobytes(part) })),
    ]),
    ...listContents(modules)
      .filter(({ owner, size }) => size >= LEAST_LISTED.shared && !isDomain(owner))
      .map((part) => ({ name: `  of android's: ${part.owner}`, value: inKilobytes(part) })),
  ];
};
