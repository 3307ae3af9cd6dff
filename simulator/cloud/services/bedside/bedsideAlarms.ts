/*
 * Serves the alarms of bedside devices: listing, creating, reconfiguring, switching and deleting
 * them. A request is first tied to a device or alarm of the caller's account, then checked against
 * the alarm rules, and only then written to the device's record through `store` or `remove`. A
 * failed check throws a `Refusal` that carries an error code, so nothing after it runs. The
 * simulator's own controls write to the same records but skip those checks.
 */
import * as v from 'valibot';

import {
  BEDSIDE_TYPE,
  changeBedside,
  devicesOf,
  isBedsideOnline,
  readBedside,
  type AccountDevice,
  type AlarmConfiguration,
  type AlarmRecord,
  type BedsideDevice,
} from '#simulator/people';
import { simulatedState } from '#simulator/state';

import { done, json, Refusal } from '../../serving/answers';
import { requirePerson, requireToken } from '../../serving/credentials';
import { readBody } from '../../serving/readBody';
import type { Service } from '../../serving/Service';
import {
  findConflict,
  findDeviceFault,
  findFault,
  findTimeFault,
  type AlarmErrorCode,
} from './alarmRules';

const HOST = 'bedside-alarms.simulated.test';

/**
 * Codes that aren't listed here are answered with 400.
 */
const STATUSES: Partial<Record<AlarmErrorCode, number>> = {
  UNAUTHORIZED: 403,
  NOT_FOUND: 404,
  TRIGGER_SCHEDULED_TIME_CONFLICT: 409,
  DEVICE_NOT_REACHABLE: 409,
};

// Further fields of an asset go through as they came.
const Configuration = v.object({
  assets: v.array(
    v.looseObject({ assetId: v.string(), type: v.string(), displayName: v.string() }),
  ),
  extensions: v.pipe(
    v.array(v.object({ name: v.string(), enablement: v.picklist(['ENABLED', 'DISABLED']) })),
    v.check(
      (extensions) =>
        ['SLEEP_TRACKING', 'WAKE_UP_LIGHTS'].every((known) =>
          extensions.some(({ name }) => name === known),
        ),
      'Both extensions have to be there.',
    ),
  ),
  trigger: v.object({
    scheduledTime: v.string(),
    recurrence: v.optional(
      v.object({
        freq: v.string(),
        byDay: v.optional(v.array(v.string())),
        interval: v.optional(v.number()),
      }),
    ),
  }),
});

/**
 * Deleting an alarm doesn't lower this, so after alarm-3 is deleted the next one is alarm-4 and no
 * token is given out twice while the count lasts.
 */
const count = simulatedState('cloud.bedsideAlarms.count', () => 0);
const most = simulatedState('cloud.bedsideAlarms.most', () => 30);

/**
 * Throws instead of returning, so callers can use it as the last branch of an expression of any
 * type.
 */
function refuse(code: AlarmErrorCode, status = STATUSES[code] ?? 400): never {
  throw new Refusal(status, `The alarm service refuses: ${code}.`, { errorMessageCode: code });
}

const refuseIf = (code: AlarmErrorCode | undefined) => code && refuse(code);
const refuseIfAway = () => isBedsideOnline() || refuse('DEVICE_NOT_REACHABLE');

/** The bedside devices of the account that the request speaks for. */
function requireDevices({ headers }: Request): AccountDevice[] {
  // The token has to belong to the very person named in `x-person-id`. If it belongs to someone
  // else, control leaves the block and ends in the refusal at the bottom, with 403.
  try {
    const token = headers.get('authorization')?.replace(/^Bearer /, '') ?? null;
    const isTheirs = requirePerson(token).id === headers.get('x-person-id');
    if (isTheirs) return devicesOf(requireToken(token, 'person').accountId);
  } catch (error) {
    // Keeps the status of the failed credentials check but gives it the alarm service's own error
    // code. Other errors are passed on as they are.
    if (error instanceof Refusal) refuse('UNAUTHORIZED', error.status);
    throw error;
  }
  return refuse('UNAUTHORIZED');
}

interface Found {
  serialNumber: string;
  device: BedsideDevice;
}

function requireEndpoint(request: Request, endpointId: string): Found {
  const devices = requireDevices(request);
  // Exactly one @ with text on both sides: "a@b" passes, "bedside" and "a@b@c" don't. The split
  // below relies on it.
  if (!/^[^@]+@[^@]+$/.test(endpointId)) refuse('INVALID_ENDPOINT_ID_FORMAT');
  const [serialNumber = '', type] = endpointId.split('@');
  const isTheirs = devices.some(
    ({ identifier, namespace }) => identifier === serialNumber && namespace === type,
  );
  const device = readBedside(serialNumber);
  // A device of another account and one without a bedside record get the same refusal.
  return isTheirs && device ? { serialNumber, device } : refuse('UNAUTHORIZED');
}

/**
 * Looks only through the caller's own devices, so the token of another account's alarm is answered
 * with NOT_FOUND.
 */
function requireAlarm(request: Request, alarmToken = ''): Found & { alarm: AlarmRecord } {
  for (const { identifier: serialNumber } of requireDevices(request)) {
    const device = readBedside(serialNumber);
    const alarm = device?.alarms.find((one) => one.alarmToken === alarmToken);
    if (device && alarm) return { serialNumber, device, alarm };
  }
  return refuse('NOT_FOUND');
}

/**
 * Splits "2025-06-14T07:00:00" into the date "2025-06-14" and the time "07:00:00". Without a
 * recurrence the key is left out altogether.
 */
function describeTrigger({ scheduledTime, recurrence }: AlarmConfiguration['trigger']) {
  const [date = '', timeOfDay = ''] = scheduledTime.split('T');
  return { scheduledTime, date, timeOfDay, ...(recurrence && { recurrence }) };
}

/**
 * An alarm with a known token is replaced in its place, which keeps the order of the list; a new
 * one goes to the end.
 */
function store(serialNumber: string, alarm: AlarmRecord): AlarmRecord {
  changeBedside(serialNumber, ({ alarms }) => ({
    alarms: alarms.some(({ alarmToken }) => alarmToken === alarm.alarmToken)
      ? alarms.map((other) => (other.alarmToken === alarm.alarmToken ? alarm : other))
      : [...alarms, alarm],
  }));
  return alarm;
}

function remove(serialNumber: string, alarmToken: string): void {
  changeBedside(serialNumber, ({ alarms }) => ({
    alarms: alarms.filter((other) => other.alarmToken !== alarmToken),
  }));
}

function create(
  { serialNumber, device }: Found,
  { assets, extensions, trigger }: AlarmConfiguration,
): AlarmRecord {
  // Counted before the token is made, so the first alarm is alarm-1.
  count.update((before) => before + 1);
  return store(serialNumber, {
    alarmToken: `alarm-${count.get()}`,
    status: 'ON',
    createdTime: new Date().toISOString(),
    endpointIds: [`${serialNumber}@${BEDSIDE_TYPE}`],
    assets,
    extensions,
    trigger: { ...describeTrigger(trigger), timeZoneId: device.timeZone },
  });
}

/**
 * Throws a plain error, not a `Refusal`, because it serves the simulator's controls and not a
 * request.
 */
function requireBedside(serialNumber: string): Found {
  const device = readBedside(serialNumber);
  if (!device) throw new Error(`No account has the bedside device ${serialNumber}.`);
  return { serialNumber, device };
}

/**
 * Changes alarms without the service's checks, as the voice assistant does or to cause faulty ones.
 */
export const simulatedBedsideAlarms = {
  list: (serialNumber: string): readonly AlarmRecord[] =>
    requireBedside(serialNumber).device.alarms,
  add: (serialNumber: string, configuration: AlarmConfiguration): AlarmRecord =>
    create(requireBedside(serialNumber), configuration),
  change(serialNumber: string, alarmToken: string, fields: Partial<AlarmRecord>): void {
    const alarm = requireBedside(serialNumber).device.alarms.find(
      (one) => one.alarmToken === alarmToken,
    );
    if (!alarm) throw new Error(`The device has no alarm "${alarmToken}".`);
    // The fields are merged at the top level only: a given `trigger` or `assets` replaces the
    // whole former value.
    store(serialNumber, { ...alarm, ...fields });
  },
  delete: remove,
  /** Sets how many alarms a device may have. */
  setMost: (alarms: number) => most.set(alarms),
};

const Alarm = {
  alarmToken: true,
  status: true,
  createdTime: true,
  endpointIds: true,
  assets: [{ assetId: true, type: true, displayName: true }],
  extensions: [{ name: true, enablement: true }],
  trigger: true,
} as const;

/** The voice assistant's alarms. A bedside device rings from what is kept here. */
export const bedsideAlarms = {
  host: HOST,
  settings: { bedsideAlarmsHost: HOST },
  routes: {
    /** @invented */ 'GET /v1/endpoints/:endpointId/alarms': (request, { endpointId = '' }) => {
      const { device } = requireEndpoint(request, endpointId);
      return json({ alarms: device.alarms });
    },

    /** @invented */ 'POST /v1/alarms': async (request) => {
      const { endpointId, ...configuration } = await readBody(
        request,
        v.object({ endpointId: v.string(), ...Configuration.entries }),
      );
      const found = requireEndpoint(request, endpointId);
      // `findFault` checks the device again, but asking here puts its condition before the limit.
      // An unreachable device that is already full answers DEVICE_NOT_REACHABLE, not
      // MAX_ALERTS_EXCEEDED.
      refuseIf(findDeviceFault(found.device));
      if (found.device.alarms.length >= most.get()) refuse('MAX_ALERTS_EXCEEDED');
      refuseIf(findFault(configuration, found.device));
      return json(create(found, configuration), 201);
    },

    /** @invented */ 'PUT /v1/alarms/:alarmToken/configuration': async (
      request,
      { alarmToken },
    ) => {
      const configuration = await readBody(request, Configuration);
      const { serialNumber, device, alarm } = requireAlarm(request, alarmToken);
      // With the stored alarm at hand, the rules don't compare it with itself, accept assets and a
      // frequency that it already has, and skip conflicts while it is off.
      refuseIf(findFault(configuration, device, alarm));
      const { assets, extensions, trigger } = configuration;
      // Token, status, creation time and endpoints stay as they were. The zone is taken from the
      // device anew, as it may have changed since.
      const changed = {
        ...alarm,
        assets,
        extensions,
        trigger: { ...describeTrigger(trigger), timeZoneId: device.timeZone },
      };
      return json(store(serialNumber, changed));
    },

    /** @invented */ 'PUT /v1/alarms/:alarmToken/status': async (request, { alarmToken }) => {
      const { status } = await readBody(request, v.object({ status: v.string() }));
      const { serialNumber, device, alarm } = requireAlarm(request, alarmToken);
      if (status !== 'ON' && status !== 'OFF') return refuse('INVALID_ALARM_STATUS');
      // Switching off needs nothing but a reachable device; a missing time zone or a time gone by
      // matters only for switching on.
      refuseIfAway();
      if (status === 'ON') {
        refuseIf(findDeviceFault(device));
        // The scheduled time of a repeating alarm may lie in the past, as later rings follow from
        // it. A single alarm for 14 June can't be switched on again on 15 June.
        if (!alarm.trigger.recurrence) refuseIf(findTimeFault(alarm, device));
        // Its own token is left out, or an alarm that is already on would conflict with itself.
        refuseIf(findConflict(alarm, device, alarm.alarmToken));
      }
      return json(store(serialNumber, { ...alarm, status }));
    },

    /** @invented */ 'DELETE /v1/alarms/:alarmToken': (request, { alarmToken }) => {
      const { serialNumber, alarm } = requireAlarm(request, alarmToken);
      refuseIfAway();
      remove(serialNumber, alarm.alarmToken);
      return done();
    },
  },
  promises: {
    'GET /v1/endpoints/:endpointId/alarms': { alarms: [Alarm] },
    'POST /v1/alarms': Alarm,
    'PUT /v1/alarms/:alarmToken/configuration': Alarm,
    'PUT /v1/alarms/:alarmToken/status': {},
  },
} satisfies Service;
