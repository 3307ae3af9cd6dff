import { realDateOf, simulatedMillis } from './modules/clock';

/** Makes the `Date` of that window tell the simulated phone's time. */
export function followSimulatedClock(realm: typeof globalThis): void {
  realm.Date = new Proxy(realDateOf(realm), {
    construct: (RealDate, args, subclass) =>
      Reflect.construct(RealDate, args.length > 0 ? args : [simulatedMillis()], subclass),
    apply: (RealDate) => new RealDate(simulatedMillis()).toString(),
    get: (RealDate, member) => (member === 'now' ? simulatedMillis : Reflect.get(RealDate, member)),
  });
}
