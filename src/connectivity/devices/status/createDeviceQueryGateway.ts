import { BehaviorSubject, ReplaySubject, type Observable } from 'rxjs';

import type { DeviceIdentifier } from '#native';
import { createLogger } from '#platform/utilities';

import { oncePerDevice } from '../registry/oncePerDevice';

export interface DeviceQueryImplementation<Value> {
  name: string;
  canHandle(device: DeviceIdentifier): boolean;
  query(device: DeviceIdentifier): Observable<Value>;
}

export interface DeviceQueryGateway<Value> {
  /**
   * The value for a device, as the same stream each time. It starts with the default, and ends or
   * fails with its source.
   */
  query(device: DeviceIdentifier): BehaviorSubject<Value>;
  /** Adds an implementation, which also serves devices that were asked about before. */
  registerImplementation(implementation: DeviceQueryImplementation<Value>): void;
}

/** Lets a domain ask about any device without knowing which other domain answers for it. */
export function createDeviceQueryGateway<Value>(
  logTag: string,
  defaultValue: Value,
): DeviceQueryGateway<Value> {
  const log = createLogger(logTag);
  const implementations = new ReplaySubject<DeviceQueryImplementation<Value>>();

  return {
    query: oncePerDevice((device) => {
      const value = new BehaviorSubject(defaultValue);
      log.debug(`Created the value of a device of type ${device.namespace}.`);
      implementations.subscribe((implementation) => {
        if (implementation.canHandle(device)) implementation.query(device).subscribe(value);
      });
      return value;
    }),

    registerImplementation(implementation) {
      log.info(`new bridge registered ${implementation.name}`);
      implementations.next(implementation);
    },
  };
}
