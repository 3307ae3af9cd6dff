/*
 * Checks how requests find their service by host, and that the services' settings merge without
 * loss.
 */
import { beforeEach, expect, it } from 'vitest';

import { resetSimulatedState } from '#simulator/state';

import { simulatedCloud, simulatedSettings } from './index';
import { services } from './services/services';

beforeEach(resetSimulatedState);

it('fails as a look-up does for a host that it does not know', async () => {
  const request = new Request('https://example.com/person/graphql/');
  await expect(simulatedCloud.handle(request)).rejects.toThrow('example.com was not found');
});

it.each(simulatedCloud.serviceNames)('reaches %s by its host, and can trouble it', async (name) => {
  const ask = () => simulatedCloud.handle(new Request(`https://${services[name].host}/a/b/c/d/e`));
  simulatedCloud.service(name).refuse(503, 1);
  // The refusal lasts for one request, so the second reaches the routes and gets their 404.
  expect([(await ask()).status, (await ask()).status]).toEqual([503, 404]);
});

it('has no setting that two services give', () => {
  const names = Object.values(services).flatMap(({ settings }) => Object.keys(settings));
  // A name given twice would stand twice in the list but once in the merged object.
  expect(Object.keys(simulatedSettings)).toEqual(names);
});
