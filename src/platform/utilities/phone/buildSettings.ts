import { BUILD_SETTINGS, BuildConfiguration, isAndroid, type BuildSetting } from '#native';

import { createCustomError } from '../errors/createCustomError';
import { isStoreBuild } from './BuildInfo';
import { createLogger } from './Log';

export const MissingBuildSettingError = createCustomError('MissingBuildSettingError');

const log = createLogger('BuildSettings');

/**
 * Formats a setting: a host comes without "https://", and an endpoint with it, whatever the build
 * has.
 */
function toForm(name: BuildSetting, value: string): string {
  const [, scheme = 'https://', rest = ''] = /^(https?:\/\/)?(.*?)\/*$/.exec(value) ?? [];
  if (name.endsWith('Host')) return rest;
  return name.endsWith('Endpoint') ? scheme + rest : value;
}

function find(name: BuildSetting): string | undefined {
  const { settings } = BuildConfiguration;
  const value = Object.hasOwn(settings, name) ? settings[name] : undefined;
  return value && toForm(name, value);
}

/** The hosts, keys and store addresses of the native build. */
export const buildSettings = {
  /**
   * Gets a setting. Call it where the value is used, and not at module level, because it throws if
   * the build lacks it.
   */
  get(name: BuildSetting): string {
    const value = find(name);
    if (!value) throw new MissingBuildSettingError(`This build has no setting "${name}".`);
    return value;
  },
};

/** Logs which settings the build lacks, in one line. Only code that needs them will fail. */
export function reportBuildSettings(): void {
  const needed = [
    ...BUILD_SETTINGS.everywhere,
    ...BUILD_SETTINGS[isAndroid() ? 'android' : 'ios'],
    ...(isStoreBuild() ? [] : BUILD_SETTINGS.outsideStore),
  ];
  const missing = needed.filter((name) => !find(name));
  const withPath = needed.filter((name) => name.endsWith('Host') && find(name)?.includes('/'));
  if (missing.length > 0) log.error(`This build has no ${missing.join(', ')}.`);
  if (withPath.length > 0) log.error(`Not a host alone: ${withPath.join(', ')}.`);
}
