import { BuildConfiguration } from '#native';

import { createCustomError } from '../errors/createCustomError';

export const MissingBuildSettingError = createCustomError('MissingBuildSettingError');

/** The hosts, keys and store addresses that the native build was made with. */
export const buildSettings = {
  /** Ask where the value is used, not while a file loads: a build that lacks it fails here. */
  get(name: string): string {
    const { settings } = BuildConfiguration;
    const value = Object.hasOwn(settings, name) ? settings[name] : undefined;
    if (!value) throw new MissingBuildSettingError(`This build has no setting "${name}".`);
    return value;
  },
};
