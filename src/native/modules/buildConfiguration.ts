import { nativeModule } from '../nativeModule';

/** What the native build was made with. */
export interface BuildConfigurationModule {
  /** Hosts, keys and store addresses by name. None of them has a value in this repository. */
  readonly settings: Readonly<Partial<Record<string, string>>>;
}

export const BuildConfiguration = nativeModule<BuildConfigurationModule>('BuildConfiguration');
