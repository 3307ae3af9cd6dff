import type { RemoteConfigurationEvents, RemoteConfigurationModule } from '#native';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import { PUBLISHED_DOCUMENTS, remoteConfigurationSettings } from './remoteDocuments';

const edits = simulatedState<Record<string, string>>('phone.remoteConfiguration', () => ({}));
const appId = simulatedState(
  'phone.remoteConfiguration.appId',
  () => remoteConfigurationSettings.remoteConfigurationProdAppId,
);

function textOf(documentName: string): string | undefined {
  const published = PUBLISHED_DOCUMENTS[documentName];
  return edits.get()[documentName] ?? (published && JSON.stringify(published, null, 2));
}

function emitDocument(documentName: string) {
  const config = textOf(documentName);
  if (config !== undefined) emit(documentName, { config });
}

const { emit } = simulateModule<RemoteConfigurationModule, RemoteConfigurationEvents>(
  'RemoteConfiguration',
  {
    async get(documentName) {
      const text = textOf(documentName);
      if (text === undefined) throw nativeError('DOCUMENT_NOT_FOUND');
      return text;
    },
    emitChanges: emitDocument,
    getRemoteConfigurationAppId: async () => appId.get(),
    setRemoteConfigurationAppId: async (next) => appId.set(next),
  },
  { subjectOf: (argument) => (typeof argument === 'string' ? argument : undefined) },
);

function setText(documentName: string, text: string) {
  edits.update((all) => ({ ...all, [documentName]: text }));
  emitDocument(documentName);
}

export const remoteConfiguration = {
  documentNames: () => Object.keys({ ...PUBLISHED_DOCUMENTS, ...edits.get() }),
  textOf,
  /** Replaces the whole document, and tells the application. */
  setDocument: (documentName: string, document: object) =>
    setText(documentName, JSON.stringify(document, null, 2)),
  /** Replaces the document with any text, even one that is no JSON. */
  setText,
  appId: () => appId.get(),
};
