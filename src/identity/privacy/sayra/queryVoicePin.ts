import { v4 as uuid } from 'uuid';
import * as v from 'valibot';

import { requireCurrentPersonId } from '#identity/privacy-common';
import { AccountAuthentication } from '#platform/authentication';
import {
  buildSettings,
  fetchWithTimeoutAndRetry,
  ONE_SECOND_MS,
  timeout,
} from '#platform/utilities';

const LIMIT_MS = 8 * ONE_SECOND_MS;
const CSRF_RANGE = 2 ** 30;

/** Data that the service requires, whatever the phone and its language are. */
const METADATA = {
  locale: 'en_US',
  platform: 'IOS',
  client: {
    id: 'SAYRA_APP',
    appVersion: '2.2.0',
    componentVersion: '1.0',
    supported: 'NOT_APPLICABLE',
  },
};

const Answer = v.object({ workflow: v.object({ steps: v.array(v.unknown()) }) });
const VoiceCodeStep = v.object({
  type: v.literal('VOICE_CODE'),
  config: v.object({ isSetup: v.boolean() }),
});

/** Creates a random token. The first eight digits of such an id come from a secure source. */
const drawCsrf = () => CSRF_RANGE + (Number.parseInt(uuid().slice(0, 8), 16) % CSRF_RANGE);

async function ask(): Promise<boolean> {
  const [personId, cookies] = await Promise.all([
    requireCurrentPersonId(),
    AccountAuthentication.getCustomerMapCookies(),
  ]);
  const csrf = String(drawCsrf());

  const response = await fetchWithTimeoutAndRetry({
    url: `https://${buildSettings.get('sayraHost')}/api/person-auth/v1/setup`,
    requestInit: {
      method: 'POST',
      // No cookies are added automatically, as this host may only get the account's.
      credentials: 'omit',
      redirect: 'error',
      headers: {
        'content-type': 'application/json',
        csrf,
        cookie: `Cookie:${cookies};csrf=${csrf}`,
      },
      body: JSON.stringify({
        personId: { value: personId },
        requestorId: 'Corvane Orvel App',
        metadata: METADATA,
      }),
    },
    timeoutMillis: LIMIT_MS,
    maxAttempts: 0,
  });
  const { steps } = v.parse(Answer, await response.json()).workflow;
  return steps.findLast((step) => v.is(VoiceCodeStep, step))?.config.isSetup ?? false;
}

/** Whether the person has a voice PIN for the assistant. */
export const queryVoicePin = (): Promise<boolean> => timeout(ask(), LIMIT_MS);
