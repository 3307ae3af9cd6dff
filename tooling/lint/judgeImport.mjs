import { posix } from 'node:path';

import { floorOf, roomOf } from './floorPlan.mjs';

/**
 * @typedef {object} Import
 * @property {string} root The project's folder.
 * @property {string} file The importing file's path from there, with forward slashes.
 * @property {string} source What it imports.
 * @property {'value' | 'type' | 'lazy'} kind
 */

/**
 * Matches parts of the simulator that stand for the work of others. They must not use the
 * application's own data formats, or a mistake would be in both. They also outlive the application,
 * and loading `#native` would connect to the phone.
 */
const OUTSIDE_THE_APPLICATION = /^simulator\/(phone|cloud|people|promises|state|steps)\//;
/**
 * Matches the few modules that these parts may use. Samples are plain data, which the developers'
 * pages start and the services serve.
 */
const KNOWN_OUTSIDE = /^#(native|simulator|camera-workouts\/samples)(\/|$)/;

/** @param {string} file */
function isForTests(file) {
  return /\.(test|fixtures)(\.\w+)?$/.test(file);
}

/** @param {string} file */
function isProductCode(file) {
  return file.startsWith('src/') && !isForTests(file);
}

/** @param {Import} imported */
function judgePath({ root, file, source, kind }) {
  const target = posix.join(posix.dirname(file), source);
  const from = roomOf(root, file);
  const to = roomOf(root, target);

  if (isProductCode(file) && to?.startsWith('simulator/')) return 'simulator';
  if (isProductCode(file) && isForTests(target)) return 'testCode';
  if (to === from) return undefined;
  if (to === undefined) return file.startsWith('src/') ? 'outsideTheHouse' : undefined;

  const loadsScreenOfOwnCorridor = kind === 'lazy' && to.startsWith(`${from}/`);
  const testsWithFixturesOfOwnCorridor =
    isForTests(file) && isForTests(target) && from?.startsWith(`${to}/`);
  return loadsScreenOfOwnCorridor || testsWithFixturesOfOwnCorridor ? undefined : 'behindFace';
}

/** @param {Import} imported */
function judgeName({ root, file, source, kind }) {
  const isManifest = /^#(presentation-)?manifest\//.test(source);
  const name = source.replace(/^#((presentation-)?manifest\/)?/, '');
  const to = name.startsWith('simulator/') ? name : `src/${name}`;
  const from = roomOf(root, file);

  if (roomOf(root, to) !== to) return 'behindFace';
  if (isForTests(file)) return undefined;
  if (OUTSIDE_THE_APPLICATION.test(file)) {
    const isLoadingNative = source === '#native' && kind !== 'type';
    return isLoadingNative || !KNOWN_OUTSIDE.test(source) ? 'applicationInSimulator' : undefined;
  }
  if (from === undefined || !isProductCode(file)) return undefined;
  if (to.startsWith('simulator/')) return 'simulator';
  if (isManifest && from !== 'src/app') return 'manifest';
  return floorOf(to) > floorOf(from) ? 'upAFloor' : undefined;
}

export const MESSAGES = {
  behindFace: 'This reaches behind the face of a room. Import the room by its # name.',
  upAFloor: 'This imports up a floor (see tooling/lint/floorPlan.mjs).',
  simulator: 'The application never imports the simulator. Only its tests do.',
  testCode: 'The application never imports what was written for its tests.',
  manifest: 'Only app/ imports a manifest. Others ask `getManifests`.',
  outsideTheHouse: 'The application imports nothing from outside src/ but packages.',
  applicationInSimulator: 'The simulated phone and services know types of #native, and no domain.',
};

/**
 * Which wall an import runs into, if any.
 *
 * @param {Import} imported
 * @returns {keyof typeof MESSAGES | undefined}
 */
export function judgeImport(imported) {
  if (imported.source.startsWith('.')) return judgePath(imported);
  return imported.source.startsWith('#') ? judgeName(imported) : undefined;
}
