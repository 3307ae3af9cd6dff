import * as v from 'valibot';

import { connectedPhone } from './connectedPhone';
import { writeToNativeLog } from './modules/log';

/** Starts listening, and returns the function that stops it. */
export type NativeEventSource<Payload> = (listener: (payload: Payload) => void) => () => void;

/**
 * Reads an event's payload. If it has another form, that is reported, and the result is undefined.
 */
export function readEvent<Payload>(
  name: string,
  schema: v.GenericSchema<unknown, Payload>,
  payload: unknown,
): { payload: Payload } | undefined {
  const parsed = v.safeParse(schema, payload);
  if (parsed.success) return { payload: parsed.output };

  // The report names the field, but never its value, which may be health data.
  const field = v.getDotPath(parsed.issues[0]) ?? 'payload';
  const message = `Dropped the event ${name}: its ${field} can't be read.`;
  writeToNativeLog('warn', 'NativeEvent', message);
  return undefined;
}

/** Creates a source for one event of a native module. Payloads in another form are dropped. */
export function nativeEvent<Payload>(
  moduleName: string,
  eventName: string,
  schema: v.GenericSchema<unknown, Payload>,
): NativeEventSource<Payload> {
  return (listener) =>
    connectedPhone.listen(moduleName, eventName, (payload) => {
      const read = readEvent(`${moduleName}.${eventName}`, schema, payload);
      if (read) listener(read.payload);
    });
}
