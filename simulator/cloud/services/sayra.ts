/*
 * Plays the voice assistant's web service: the set-up of a person's voice, the tones for
 * notifications, the account's devices and a small web page with a logo. Routes check the
 * request's headers or its device before they answer. The only state kept here is whether a person
 * has a voice PIN, which tests set through the control object and the set-up route reads; tones
 * and bedside devices come from other modules.
 */
import * as v from 'valibot';

import { BEDSIDE_TYPE, devicesOf } from '#simulator/people';
import { simulatedState } from '#simulator/state';

import { json, Refusal } from '../serving/answers';
import { changesNothing } from '../serving/changes';
import { requireCookies } from '../serving/credentials';
import { readBody } from '../serving/readBody';
import type { Service } from '../serving/Service';
import { webPage } from '../serving/webPage';
import { findDevice } from './bedside/accountDevices';
import { answerSound, defaultTone, SAYRA_HOST, tones } from './bedside/tones';

/**
 * Devices that the account has besides the bedside ones: the assistant's app, and a smart speaker.
 */
const OTHER_DEVICES = [
  { serialNumber: 'VOX-1', deviceType: 'A1PHONE', deviceFamily: 'VOX', capabilities: [] },
  {
    serialNumber: 'SPEAKER-1',
    deviceType: 'A2SPEAKER',
    deviceFamily: 'SPEAKER',
    capabilities: ['MULTI_WAKEWORDS_SUPPORTED'],
  },
];

const LOGO = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 88 88">
  <circle cx="44" cy="44" r="37" fill="#232a60"/>
  <path d="M24 44q5-22 10 0t10 0 10 0 10 0" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round"/>
</svg>`;

/**
 * There are three cases: true, false, and no entry at all. The set-up route treats a missing entry
 * differently from false, so don't fill in a default.
 */
const voicePins = simulatedState<Partial<Record<string, boolean>>>('cloud.sayra', () => ({}));

export const simulatedSayra = {
  /** Sets whether the person has a voice PIN. Until then, their set-up has no step about it. */
  setVoicePin(personId: string, isSetUp: boolean) {
    // Builds a new object instead of changing the stored one, and keeps the entries of other
    // people.
    voicePins.update((all) => ({ ...all, [personId]: isSetUp }));
  },
};

function requireCsrf(headers: Headers): void {
  requireCookies(headers);
  // The token has to be digits at the very end of the cookie: one that ends in ";csrf=42" needs
  // the header "42". If the cookie has no token, `csrf` is undefined while a missing header is
  // null, so leaving out both is refused as well.
  const [, csrf] = /;csrf=(\d+)$/.exec(headers.get('x-simulated-cookie') ?? '') ?? [];
  if (csrf !== headers.get('csrf')) throw new Refusal(403, "The csrf header isn't the cookie's.");
}

/** Requests for tones name one device, which has to be the account's. */
function requireToneDevice(request: Request) {
  const { searchParams } = new URL(request.url);
  const serialNumber = searchParams.get('deviceSerialNumber') ?? '';
  const device = findDevice(request, {
    deviceType: searchParams.get('deviceType') ?? '',
    serialNumber,
  });
  if (!device) throw new Refusal(404, 'The account has no such device.');
  // Handed back so that a route can read further parameters, such as notificationType, without
  // parsing the address again.
  return searchParams;
}

/** The voice assistant's web service. */
export const sayra = {
  host: SAYRA_HOST,
  settings: {
    sayraHost: SAYRA_HOST,
    sayraLogoAddress: `https://${SAYRA_HOST}/logo.svg`,
    sayraWebHost: SAYRA_HOST,
    sayraBedtimeRoutineId: 'bedtime',
    sayraSmartLightAddress: `https://${SAYRA_HOST}/spa/index.html#smart-home/lights/`,
  },
  routes: {
    'POST /api/person-auth/v1/setup': async (request) => {
      changesNothing(request);
      requireCsrf(request.headers);
      const { personId } = await readBody(
        request,
        v.object({ personId: v.object({ value: v.string() }) }),
      );
      // With no entry the answer has the voice profile as its only step. With false the PIN step
      // is there too and says that it isn't set up, which differs from leaving it out.
      const isSetup = voicePins.get()[personId.value];
      const voiceCode = isSetup === undefined ? [] : [{ type: 'VOICE_CODE', config: { isSetup } }];
      return json({ workflow: { steps: [{ type: 'VOICE_PROFILE', config: {} }, ...voiceCode] } });
    },

    'GET /api/notification/sounds': (request) => {
      requireToneDevice(request);
      return json({ notificationSounds: tones });
    },
    'GET /api/notification/default-sound': (request) => {
      // Only alarms have a default tone. For any other type, or none, the answer holds null
      // instead of an error.
      const isForAlarms = requireToneDevice(request).get('notificationType') === 'ALARM';
      return json({ defaultNotificationSound: isForAlarms ? defaultTone : null });
    },
    'GET /sounds/:file': (_, { file }) => answerSound(file),

    'GET /api/devices-v2/device': ({ headers }) => {
      // The comparison is exact, so even "application/json; charset=utf-8" gets 415. It also comes
      // before the cookies are looked at.
      if (headers.get('content-type') !== 'application/json') throw new Refusal(415, 'Not JSON.');
      // The list covers the account that the cookies belong to. Devices of other kinds are left
      // out, and the rest are renamed to the fields this service uses.
      const bedside = devicesOf(requireCookies(headers).accountId)
        .filter(({ namespace }) => namespace === BEDSIDE_TYPE)
        .map(({ identifier: serialNumber, namespace: deviceType }) => ({
          serialNumber,
          deviceType,
          deviceFamily: 'BEDSIDE',
          capabilities: [],
        }));
      return json({ devices: [...OTHER_DEVICES, ...bedside] });
    },

    'GET /spa/index.html': () => webPage('Sayra', '<p>Your alarms, routines and devices.</p>'),
    'GET /logo.svg': () => new Response(LOGO, { headers: { 'content-type': 'image/svg+xml' } }),
  },
  promises: {
    'GET /api/notification/sounds': { notificationSounds: [{ id: true, displayName: true }] },
    'GET /api/notification/default-sound': {
      defaultNotificationSound: { id: true, displayName: true },
    },
    'GET /api/devices-v2/device': { devices: [{ deviceFamily: true, capabilities: true }] },
  },
} satisfies Service;
