import * as v from 'valibot';

import { connectedPhone } from './connectedPhone';
import { writeToNativeLog } from './modules/log';

/** Starts listening, and returns the function that stops it. */
export type NativeEventSource<Payload> = (listener: (payload: Payload) => void) => () => void;

/** One event of a native module. A payload of another form is reported and reaches nobody. */
export function nativeEvent<Payload>(
  moduleName: string,
  eventName: string,
  schema: v.GenericSchema<unknown, Payload>,
): NativeEventSource<Payload> {
  return (listener) =>
    connectedPhone.listen(moduleName, eventName, (payload) => {
      const parsed = v.safeParse(schema, payload);
      if (parsed.success) {
        listener(parsed.output);
        return;
      }
      // The payload may be somebody's health data: name the field, never its value.
      const field = v.getDotPath(parsed.issues[0]) ?? 'payload';
      const message = `Dropped the event ${moduleName}.${eventName}: its ${field} can't be read.`;
      writeToNativeLog('warn', 'NativeEvent', message);
    });
}
