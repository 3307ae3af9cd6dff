import { existsSync } from 'node:fs';
import path from 'node:path';

/** The folders of `src/` in which each sub-folder with an `index.ts` is a room of its own. */
const CORRIDORS = new Set([
  'activity',
  'bedside',
  'biometrics',
  'camera-workouts',
  'connectivity',
  'core',
  'feedback',
  'fitness-plan',
  'home',
  'identity',
  'live-workout',
  'movement',
  'native',
  'nutrition',
  'onboarding',
  'platform',
  'presentation',
  'programs',
  'settings',
  'shopping-list',
  'ui',
]);

const DOMAIN_FLOOR = 5;

/**
 * The floor of each room. Imports lead down, or stay on their floor. A room without an entry has
 * the floor of its corridor, or else that of the domains.
 */
const FLOORS = new Map([
  ['app', 6],

  ['biometrics/insights', DOMAIN_FLOOR],

  ['biometrics', 4],
  ['connectivity', 4],
  ['presentation', 4],
  ['settings/framework', 4],
  ['settings/stored', 4],

  ['ui', 3],

  ['core', 2],
  ['platform', 2],
  ['connectivity/accessory', 2],
  ['connectivity/onboarding-status', 2],
  ['connectivity/sync-state', 2],

  ['native', 1],
  ['home/contract', 1],
]);

/** @param {string} room A room of `src/`, such as "src/core/store". */
export function floorOf(room) {
  const [, top = '', ...rest] = room.split('/');
  return FLOORS.get([top, ...rest].join('/')) ?? FLOORS.get(top) ?? DOMAIN_FLOOR;
}

/**
 * The room that a path lies in, such as "src/core/store" or "simulator/phone". Scripts, journeys
 * and configuration lie in none.
 *
 * @param {string} root The project's folder.
 * @param {string} file A path from there, with forward slashes.
 */
export function roomOf(root, file) {
  const [wing, top, inner] = file.split('/');
  if (top === undefined || (wing !== 'src' && wing !== 'simulator')) return undefined;

  const isRoomOfCorridor =
    wing === 'src' &&
    inner !== undefined &&
    CORRIDORS.has(top) &&
    ['index.ts', 'manifest.ts', 'presentationManifest.ts'].some((door) =>
      existsSync(path.join(root, wing, top, inner, door)),
    );
  return isRoomOfCorridor ? `${wing}/${top}/${inner}` : `${wing}/${top}`;
}
