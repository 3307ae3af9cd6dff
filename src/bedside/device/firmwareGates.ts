import { log } from './log';

/** The prefix of pre-release firmware versions. */
const FIRMWARE_PREVIA_BUILD_VERSION_PREFIX = '307';

/** The first pre-release build with this feature, and the last release build without it. */
const ACCESSIBILITY_SUPPORTED_FW_VERSION_PREVIA = '307372420';
const ACCESSIBILITY_NOT_SUPPORTED_FW_VERSION_GMC = '308000820';

/** The first builds of each kind with this feature. */
const ALS_ADJUSTMENT_SUPPORTED_FW_VERSION_PREVIA = '307390100';
const ALS_ADJUSTMENT_SUPPORTED_FW_VERSION_GMC = '312000000';

const isPreRelease = (version: string) => version.startsWith(FIRMWARE_PREVIA_BUILD_VERSION_PREFIX);

// Versions are compared as texts.

/** Whether the device can show the voice assistant's speech as text. */
export function isAccessibilitySupported(version = ''): boolean {
  log.info(
    `Captions need firmware ${ACCESSIBILITY_SUPPORTED_FW_VERSION_PREVIA}, or one above ${ACCESSIBILITY_NOT_SUPPORTED_FW_VERSION_GMC}: it has ${version}`,
  );
  return isPreRelease(version)
    ? version >= ACCESSIBILITY_SUPPORTED_FW_VERSION_PREVIA
    : version > ACCESSIBILITY_NOT_SUPPORTED_FW_VERSION_GMC;
}

/** Whether the clock's brightness can be changed while it adapts to the room. */
export function isALSAdjustmentSupported(version = ''): boolean {
  log.debug(
    `An adaptive brightness is adjustable from firmware ${ALS_ADJUSTMENT_SUPPORTED_FW_VERSION_PREVIA} or ${ALS_ADJUSTMENT_SUPPORTED_FW_VERSION_GMC}: it has ${version}`,
  );
  return isPreRelease(version)
    ? version >= ALS_ADJUSTMENT_SUPPORTED_FW_VERSION_PREVIA
    : version >= ALS_ADJUSTMENT_SUPPORTED_FW_VERSION_GMC;
}
