import { nativeModule } from '../nativeModule';

export type SynchronousConfigurationKey = 'MIREO_LITE_FEATURE_TREATMENT';

/** The few values that must be known before anything is drawn. They don't change during a run. */
export interface SynchronousConfigurationModule extends Readonly<
  Record<SynchronousConfigurationKey, string | undefined>
> {
  /** Sets a value, which is used from the next cold start on. */
  setValue(key: SynchronousConfigurationKey, value: string): void;
}

export const RivuzeSynchronousConfigurationModule = nativeModule<SynchronousConfigurationModule>(
  'RivuzeSynchronousConfiguration',
);
