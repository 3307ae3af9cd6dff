import * as v from 'valibot';

import { connectedPhone } from './connectedPhone';
import { writeToNativeLog } from './modules/log';

/** Starts listening, and returns the function that stops it. */
export type NativeEventSource<Payload> = (listener: (payload: Payload) => void) => () => void;

/** The payload of an event. Nothing, if it has another form, which is reported. */
export function readEvent<Payload>(
  name: string,
  schema: v.GenericSchema<unknown, Payload>,
  payload: unknown,
): { payload: Payload } | undefined {
  const parsed = v.safeParse(schema, payload);
  if (parsed.success) return { payload: parsed.output };

  // The payload may be somebody's health data: name the field, never its value.
  const field = v.getDotPath(parsed.issues[0]) ?? 'payload';
  const message = `Dropped the event ${name}: its ${field} can't be read.`;
  writeToNativeLog('warn', 'NativeEvent', message);
  return undefined;
}

/** One event of a native module. A payload of another form reaches nobody. */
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
