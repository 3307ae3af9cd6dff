import { RemoteConfiguration } from '#platform/configuration';
import { describeError } from '#platform/utilities';

import { homePageLog as log } from '../telemetry/logs';
import { homePageMetrics } from '../telemetry/recorders';
import {
  defaultRemoteConfig,
  parseRemoteConfig,
  type HomePageRemoteConfig,
} from './HomePageRemoteConfig';

const DOCUMENT_NAME = 'RivuzeHomePage-1.0';

const countParseErrors = (count: number) =>
  homePageMetrics.recordCounter('RemoteConfigParseError', 'Count', count);

export function RemoteConfigManager() {
  const listeners = new Set<(config: HomePageRemoteConfig) => void>();
  let current = defaultRemoteConfig;
  let isSubscribed = false;

  function receive(received: Record<string, unknown>): void {
    const text = JSON.stringify(received);
    try {
      const config = parseRemoteConfig(received);
      if (config) {
        current = config;
        for (const listener of Array.from(listeners)) listener(config);
      }
      countParseErrors(config ? 0 : 1);
      log.info(`[remoteConfigManager] new remote config received: ${text}, isValid: ${!!config}`);
    } catch (error) {
      countParseErrors(1);
      log.error(
        `[remoteConfigManager] parsing remote config threw the error: ${describeError(error)},\n` +
          `                remote config being parsed: ${text}`,
      );
    }
  }

  const measured = homePageMetrics.decorateAsync('FetchRemoteConfig', false);

  return {
    /** Gives the last document that was accepted, or the defaults. */
    getRemoteConfig: (): HomePageRemoteConfig => current,

    /** Reads the document once. It rejects when that fails, and the current one stays. */
    fetchRemoteConfig: measured(async (): Promise<HomePageRemoteConfig> => {
      receive(await RemoteConfiguration.getRemoteConfiguration(DOCUMENT_NAME));
      return current;
    }),

    /** Follows the document until the application ends. Subscribing again does nothing. */
    subscribeToRemoteConfig(): void {
      if (isSubscribed) return;
      isSubscribed = true;
      RemoteConfiguration.subscribeToRemoteConfiguration(DOCUMENT_NAME, receive);
    },

    /** The listener hears every accepted document, until the returned function is called. */
    registerUpdateListener(listener: (config: HomePageRemoteConfig) => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export const remoteConfigManager = RemoteConfigManager();
