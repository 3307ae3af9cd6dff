/*
 * Sends placement requests through the whole simulated cloud, so that routing, token check and
 * choice of widgets are tried together.
 */
import { expect, test } from 'vitest';

import { issueToken, simulatedCloud, simulatedSettings } from '../../index';

/**
 * A function, so that each request gets a fresh token, valid for one minute from then.
 */
const map = () =>
  issueToken({
    kind: 'person',
    accountId: 'maya',
    personId: 'person-maya',
    expiresAt: Date.now() + 60_000,
  });

function ask(headers: Record<string, string>, slots: string[], supportedSchemas: object) {
  const body = { pageSlotMappings: { Homepage: slots }, requestContext: { supportedSchemas } };
  return simulatedCloud.handle(
    new Request(`${simulatedSettings.presentationProdEndpoint}/placements`, {
      method: 'POST',
      headers,
      body: JSON.stringify(body),
    }),
  );
}

// The alias counts only at the local stage, and `ask` calls the production one.
test('refuses a request without a token, whatever its alias', async () => {
  const answer = await ask({ alias: simulatedSettings.presentationAlias }, ['scheduled'], {});
  expect(answer.status).toBe(401);
});

// The slot holds widgets of versions 5, 4 and 5. Announcing 4 leaves the middle one, and
// announcing only another namespace leaves a placement without widgets. The slot `nowhere` gets no
// placement at all.
test.each([
  [{ Homepage: 5 }, [5, 4, 5]],
  [{ Homepage: 4 }, [4]],
  [{ Sleep: 5 }, []],
])('answers the slots asked for, in the versions of %o', async (schemas, versions) => {
  const answer = await ask({ map: map() }, ['scheduled', 'nowhere'], schemas);

  const widgetPlacements = versions.map((widgetVersion) => ({ widget: { widgetVersion } }));
  expect(await answer.json()).toMatchObject({
    placements: [{ pageId: 'Homepage', slotName: 'scheduled', widgetPlacements }],
  });
});
