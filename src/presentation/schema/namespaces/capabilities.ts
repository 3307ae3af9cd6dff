// The releases of the application. Each one adds a member, and with it a version.

import { members } from '../model/declareMembers';
import { familiesOf } from '../model/families';

/**
 * Declares one enumeration in cumulative versions. Each version after the first spreads the names
 * of the one before and appends a single name, so version n lists n releases. A new release goes
 * into a new version at the end, which keeps the earlier versions and the order of their names as
 * they are. The constants have to stay in this order, because each reads the previous one when the
 * module loads.
 */
const { enumeration } = familiesOf('RivuzeCapabilities');

export const RivuzeReleases = enumeration('RivuzeReleases');
export const RivuzeReleasesV1 = members(RivuzeReleases, 1, ['Sprint09_2022']);
/**
 * Spreading gives `['Sprint09_2022', 'Sprint10_2022']`: the old name keeps position 0 and the new
 * one gets 1.
 */
export const RivuzeReleasesV2 = members(RivuzeReleases, 2, [
  ...RivuzeReleasesV1.stringValues,
  'Sprint10_2022',
]);
export const RivuzeReleasesV3 = members(RivuzeReleases, 3, [
  ...RivuzeReleasesV2.stringValues,
  'Sprint11_2022',
]);
export const RivuzeReleasesV4 = members(RivuzeReleases, 4, [
  ...RivuzeReleasesV3.stringValues,
  'Sprint12_2022',
]);
export const RivuzeReleasesV5 = members(RivuzeReleases, 5, [
  ...RivuzeReleasesV4.stringValues,
  'Sprint13_2022',
]);
export const RivuzeReleasesV6 = members(RivuzeReleases, 6, [
  ...RivuzeReleasesV5.stringValues,
  'Sprint14_2022',
]);
export const RivuzeReleasesV7 = members(RivuzeReleases, 7, [
  ...RivuzeReleasesV6.stringValues,
  'Sprint15_2022',
]);
export const RivuzeReleasesV8 = members(RivuzeReleases, 8, [
  ...RivuzeReleasesV7.stringValues,
  'Sprint16_2022',
]);
export const RivuzeReleasesV9 = members(RivuzeReleases, 9, [
  ...RivuzeReleasesV8.stringValues,
  'Sprint17_2022',
]);
export const RivuzeReleasesV10 = members(RivuzeReleases, 10, [
  ...RivuzeReleasesV9.stringValues,
  'Sprint18_2022',
]);
export const RivuzeReleasesV11 = members(RivuzeReleases, 11, [
  ...RivuzeReleasesV10.stringValues,
  'Sprint19_2022',
]);
export const RivuzeReleasesV12 = members(RivuzeReleases, 12, [
  ...RivuzeReleasesV11.stringValues,
  'Sprint20_2022',
]);
export const RivuzeReleasesV13 = members(RivuzeReleases, 13, [
  ...RivuzeReleasesV12.stringValues,
  'Sprint21_2022',
]);
/**
 * The sprint's number is the version plus 8, here 14 + 8 = 22.
 */
export const RivuzeReleasesV14 = members(RivuzeReleases, 14, [
  ...RivuzeReleasesV13.stringValues,
  'Sprint22_2022',
]);
