import { nativeModule } from '../nativeModule';

/** Events about what people do. The phone stores and uploads them. */
export interface AnalyticsModule {
  /**
   * Starts the uploads. Earlier events are kept until then. React Native itself calls a module's
   * `initialize()` when it makes the module, so a second call does nothing.
   */
  initialize(): void;
  logEvent(
    name: string,
    attributes: Readonly<Record<string, string>>,
    metrics: Readonly<Record<string, number>>,
  ): void;
}

export const NativeAnalytics = nativeModule<AnalyticsModule>('Analytics');
