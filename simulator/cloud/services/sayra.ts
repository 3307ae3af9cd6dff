import * as v from 'valibot';

import { simulatedState } from '#simulator/state';

import { json, Refusal } from '../serving/answers';
import { requireToken } from '../serving/credentials';
import { readBody } from '../serving/readBody';
import type { Service } from '../serving/Service';

const HOST = 'sayra.simulated.test';

const LOGO = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 88 88">
  <circle cx="44" cy="44" r="37" fill="#232a60"/>
  <path d="M24 44q5-22 10 0t10 0 10 0 10 0" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round"/>
</svg>`;

const voicePins = simulatedState<Partial<Record<string, boolean>>>('cloud.sayra', () => ({}));

export const simulatedSayra = {
  /** Until this is said of a person, their set-up has no step about a voice PIN. */
  setVoicePin(personId: string, isSetUp: boolean) {
    voicePins.update((all) => ({ ...all, [personId]: isSetUp }));
  },
};

function requireCookies(headers: Headers): void {
  const cookies = headers.get('x-simulated-cookie') ?? '';
  const [, token = null, csrf] = /session-token=(.*);csrf=(\d+)$/.exec(cookies) ?? [];
  requireToken(token, 'account');
  if (csrf !== headers.get('csrf')) throw new Refusal(403, "The csrf header isn't the cookie's.");
}

/** The voice assistant's web service. */
export const sayra = {
  host: HOST,
  settings: { sayraHost: HOST, sayraLogoAddress: `https://${HOST}/logo.svg` },
  routes: {
    'POST /api/person-auth/v1/setup': async (request) => {
      requireCookies(request.headers);
      const { personId } = await readBody(
        request,
        v.object({ personId: v.object({ value: v.string() }) }),
      );
      const isSetup = voicePins.get()[personId.value];
      const voiceCode = isSetup === undefined ? [] : [{ type: 'VOICE_CODE', config: { isSetup } }];
      return json({ workflow: { steps: [{ type: 'VOICE_PROFILE', config: {} }, ...voiceCode] } });
    },

    'GET /logo.svg': () => new Response(LOGO, { headers: { 'content-type': 'image/svg+xml' } }),
  },
} satisfies Service;
