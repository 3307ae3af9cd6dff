import { nativeModule } from '../nativeModule';

export type SynchronousConfigurationKey = 'MIREO_LITE_FEATURE_TREATMENT';

/** The few values that must be known before anything is drawn. They are constants of a run. */
export interface SynchronousConfigurationModule extends Readonly<
  Record<SynchronousConfigurationKey, string | undefined>
> {
  /** Counts from the next cold start. */
  setValue(key: SynchronousConfigurationKey, value: string): void;
}

export const RivuzeSynchronousConfigurationModule = nativeModule<SynchronousConfigurationModule>(
  'RivuzeSynchronousConfiguration',
);
