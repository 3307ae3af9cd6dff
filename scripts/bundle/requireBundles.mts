import { existsSync } from 'node:fs';
import { relative } from 'node:path';

import { projectRoot } from '../../tooling/browser/resolution.mts';
import { exitWith } from '../shared/exitWith.mts';
import { bundleFiles } from './bundleFiles.mts';
import { findNewerSources } from './findNewerSources.mts';

/**
 * Ends a script that needs the release bundles if there are none, and warns if they are outdated.
 */
export function requireBundles(): void {
  const bundles = [bundleFiles.android, bundleFiles.ios];
  if (!bundles.every(existsSync)) exitWith('There are no bundles yet: npm run bundle');

  const [newer] = bundles.flatMap(findNewerSources);
  if (!newer) return;
  const example = relative(projectRoot, newer);
  console.warn(
    `The bundles are older than the sources (${example}). For new ones: npm run bundle\n`,
  );
}
