import { expect, test } from 'vitest';

import { WidgetNamespaceVersion } from '#presentation/schema';

import { presentationManifests } from './presentationManifests';

test('no manifest announces a revision that the schema cannot decode', () => {
  const decodable = new Map<string, number>(Object.entries(WidgetNamespaceVersion));
  const tooNew = presentationManifests
    .flatMap(({ schemaVersionMap }) => Object.entries(schemaVersionMap))
    .filter(([namespace, version]) => version > (decodable.get(namespace) ?? 0));

  expect(tooNew).toEqual([]);
});

test('no two transformers render the same record', () => {
  const records = presentationManifests
    .flatMap((manifest) => manifest.widgetTransformers?.() ?? [])
    .map(({ widgetIdentifier: { namespace, name, version } }) => `${namespace}.${name}V${version}`);

  expect(records).toEqual([...new Set(records)]);
});
