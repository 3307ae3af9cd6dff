import * as v from 'valibot';

import { NativeRemoteConfiguration, onRemoteDocument } from '#native';
import {
  createCustomError,
  createLogger,
  describeError,
  executeWithTimeout,
  isReleaseBuild,
  parseJson,
} from '#platform/utilities';

/** A document with any content. Its reader has to parse it further. */
type RemoteDocument = Record<string, unknown>;

const DocumentSchema = v.pipe(
  v.unknown(),
  v.check((value) => !Array.isArray(value)),
  v.record(v.string(), v.unknown()),
);

/**
 * Matches an application id: prefix, cloud, service, region, account, "appConfig" and the
 * application's name.
 */
const APP_ID_PATTERN = /\w+:[\w-]+:remote-config:[\w-]+:\d+:appConfig:\w+/;

const UnreadableDocumentError = createCustomError('UnreadableDocumentError');

const log = createLogger('RemoteConfiguration');

function parseDocument(documentName: string, text: string): RemoteDocument {
  const parsed = parseJson(text, DocumentSchema);
  if (!parsed) throw new UnreadableDocumentError(`"${documentName}" is no JSON object.`);
  return parsed;
}

export const RemoteConfiguration = {
  /** Reads a document from the phone. Rejects if there is none, or if it can't be read. */
  async getRemoteConfiguration(documentName: string): Promise<RemoteDocument> {
    const text = await executeWithTimeout(() => NativeRemoteConfiguration.get(documentName));
    return parseDocument(documentName, text);
  },

  /**
   * Calls the listener with the present document and every later one that can be read. This can't
   * be stopped. Each call adds a listener.
   */
  subscribeToRemoteConfiguration(
    documentName: string,
    onChange: (document: RemoteDocument) => void,
  ): void {
    onRemoteDocument(documentName)(({ config }) => {
      try {
        onChange(parseDocument(documentName, config));
      } catch (error) {
        log.error(`A change of ${documentName} wasn't taken: ${describeError(error)}`);
      }
    });
    // This comes last, because the first event could otherwise miss the listener.
    NativeRemoteConfiguration.emitChanges(documentName);
  },

  getRemoteConfigurationAppId: async (): Promise<string> =>
    NativeRemoteConfiguration.getRemoteConfigurationAppId(),

  /** Selects another configuration application for the phone, from the next start on. */
  async setRemoteConfigurationAppId(appId: string): Promise<void> {
    if (!APP_ID_PATTERN.test(appId)) throw new Error('Invalid AppId Pattern');
    if (isReleaseBuild()) throw new Error('Not supported in production builds');
    return NativeRemoteConfiguration.setRemoteConfigurationAppId(appId);
  },
};
