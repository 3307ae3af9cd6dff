import { readFileSync } from 'node:fs';

import { followSimulatedClock, simulatedPhone } from '#simulator/phone';

import type { Examiner } from './checks/createExaminer';
import { type Bridge, createBridge } from './engine/createBridge';
import { createEngine } from './engine/createEngine';
import { createTimers } from './engine/createTimers';
import { type AnyFunction, isFunction, isRecord, type PhoneSystem } from './engine/Realm';
import { watchForErrors } from './engine/watchForErrors';
import { createModules } from './modules/createModules';
import { createDatePickers, type DatePickers } from './modules/datePickers';
import type { Device } from './modules/Device';
import { shellGlobals } from './shellGlobals';
import { createLayout } from './views/createLayout';
import { createScreen, ROOT_TAG, type Screen } from './views/createScreen';
import { createUiManager, type UiManager } from './views/createUiManager';
import { sendOwnEvents } from './views/sendOwnEvents';

const WINDOW = { width: 390, height: 844 };

export interface ShellOptions {
  system: PhoneSystem;
  /** The bundle's file, as it goes into the application's package. */
  bundle: string;
  /** What it has registered its root component as. */
  name: string;
  /** Looks at each call of a library's native functions. */
  examiner?: Examiner;
}

/** One run of the application. */
export interface Shell {
  system: PhoneSystem;
  screen: Screen;
  dispatch: UiManager['dispatch'];
  /** Calls into the application as the native side does, so that its errors are caught. */
  enter: Bridge['enter'];
  inward: Bridge['inward'];
  datePickers: DatePickers;
  /** Rejects with the first error that would end the application on a phone. */
  failure: Promise<never>;
  stop(): void;
}

/** Starts a release bundle as a phone's native shell does, on the simulated phone. */
export async function startShell(options: ShellOptions): Promise<Shell> {
  const { system, bundle, name, examiner } = options;
  if (!globalThis.phoneHost) throw new Error('The simulated phone is not installed.');
  simulatedPhone.platform.set(system);

  const { realm, run } = createEngine();
  followSimulatedClock(realm);
  const errors = watchForErrors(realm, bundle);
  let isStopped = false;
  const enter = (work: () => unknown) => {
    try {
      if (!isStopped) work();
    } catch (error) {
      errors.report(error, { isFatal: true });
    }
  };
  const bridge = createBridge(realm, enter);
  const timers = createTimers(enter);

  const screen = createScreen(createLayout(WINDOW));
  const uiManager = createUiManager(screen);
  const dispatch: UiManager['dispatch'] = (view, eventName, payload) =>
    enter(() => uiManager.dispatch(view, eventName, bridge.inward(payload)));

  const callable = new Map<string, AnyFunction>();
  /** Calls a function that the bundle has registered for the native side. */
  const call = (moduleName: string, functionName: string, ...args: unknown[]) =>
    enter(() => {
      const module = callable.get(moduleName)?.();
      const member = isRecord(module) ? module[functionName] : undefined;
      if (!isFunction(member)) throw new Error(`The bundle has no ${moduleName}.${functionName}.`);
      member.apply(module, args.map(bridge.inward));
    });

  const device: Device = {
    system,
    window: WINDOW,
    phone: globalThis.phoneHost.connect(),
    timers,
    emit: (eventName, payload) => call('RCTDeviceEventEmitter', 'emit', eventName, payload),
  };
  const datePickers = createDatePickers(device);
  const findModule = createModules(device, datePickers, bridge, examiner?.examineCall);
  sendOwnEvents(screen, dispatch, device);

  const onCallable = (moduleName: string, load: AnyFunction) => void callable.set(moduleName, load);
  const offer = { bridge, timers, screen, uiManager, findModule, onCallable };
  Object.assign(realm, errors.globals, shellGlobals(offer));

  enter(() => run(readFileSync(bundle, 'utf8'), bundle));
  const start = { rootTag: ROOT_TAG, initialProps: {}, fabric: true };
  call('AppRegistry', 'runApplication', name, start);

  return {
    system,
    screen,
    dispatch,
    enter,
    inward: bridge.inward,
    datePickers,
    failure: errors.failure,
    stop() {
      isStopped = true;
      timers.stop();
      errors.stop();
      simulatedPhone.kill();
    },
  };
}
