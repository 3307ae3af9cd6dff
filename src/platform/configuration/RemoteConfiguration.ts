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

/** What a document holds is its reader's business: the reader parses it further. */
type RemoteDocument = Record<string, unknown>;

const DocumentSchema = v.pipe(
  v.unknown(),
  v.check((value) => !Array.isArray(value)),
  v.record(v.string(), v.unknown()),
);

/** Prefix, cloud, service, region, account, "appConfig" and the application's name. */
const APP_ID_PATTERN = /\w+:[\w-]+:remote-config:[\w-]+:\d+:appConfig:\w+/;

const UnreadableDocumentError = createCustomError('UnreadableDocumentError');

const log = createLogger('RemoteConfiguration');

function parseDocument(documentName: string, text: string): RemoteDocument {
  const parsed = parseJson(text, DocumentSchema);
  if (!parsed) throw new UnreadableDocumentError(`"${documentName}" is no JSON object.`);
  return parsed;
}

export const RemoteConfiguration = {
  /** Asks the phone each time. Rejects if that has no such document, or one that can't be read. */
  async getRemoteConfiguration(documentName: string): Promise<RemoteDocument> {
    const text = await executeWithTimeout(() => NativeRemoteConfiguration.get(documentName));
    return parseDocument(documentName, text);
  },

  /**
   * Tells the present document and every later one that can be read, for the rest of the run.
   * Each call adds a listener.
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
    // Only now, or the first emission could miss the listener.
    NativeRemoteConfiguration.emitChanges(documentName);
  },

  getRemoteConfigurationAppId: async (): Promise<string> =>
    NativeRemoteConfiguration.getRemoteConfigurationAppId(),

  /** Makes the phone follow another configuration application, from the next start. */
  async setRemoteConfigurationAppId(appId: string): Promise<void> {
    if (!APP_ID_PATTERN.test(appId)) throw new Error('Invalid AppId Pattern');
    if (isReleaseBuild()) throw new Error('Not supported in production builds');
    return NativeRemoteConfiguration.setRemoteConfigurationAppId(appId);
  },
};
