import { readFileSync } from 'node:fs';
import { performance } from 'node:perf_hooks';

import { followSimulatedClock, simulatedPhone } from '#simulator/phone';

import type { Examiner } from './checks/createExaminer';
import { type Bridge, createBridge } from './engine/createBridge';
import { createEngine } from './engine/createEngine';
import { createScheduler } from './engine/createScheduler';
import { createTimers, timerGlobals } from './engine/createTimers';
import { type AnyFunction, isFunction, isRecord, type PhoneSystem } from './engine/Realm';
import { watchForErrors } from './engine/watchForErrors';
import { createModules } from './modules/createModules';
import { createDatePickers, type DatePickers } from './modules/datePickers';
import type { Device } from './modules/Device';
import { createLayout } from './views/createLayout';
import { createScreen, ROOT_TAG, type Screen } from './views/createScreen';
import { createUiManager, type UiManager } from './views/createUiManager';
import { domModule } from './views/domModule';
import { LEGACY_VIEWS } from './views/legacyViews';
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
export async function startShell({ system, bundle, name, examiner }: ShellOptions): Promise<Shell> {
  if (!globalThis.phoneHost) throw new Error('The simulated phone is not installed.');
  simulatedPhone.platform.set(system);

  const { realm, run } = createEngine();
  followSimulatedClock(realm);
  const errors = watchForErrors(realm, bundle);
  const enter = (work: () => unknown) => {
    try {
      work();
    } catch (error) {
      errors.report(error, { isFatal: true });
    }
  };

  const bridge = createBridge(realm, enter);
  const timers = createTimers(enter);
  const screen = createScreen(await createLayout(WINDOW));
  const callable = new Map<string, AnyFunction>();
  const uiManager = createUiManager(screen, {
    onCommand: () => {},
    announce: () => {},
  });
  const dispatch: UiManager['dispatch'] = (view, eventName, payload) =>
    enter(() => uiManager.dispatch(view, eventName, bridge.inward(payload)));

  const device: Device = {
    system,
    window: WINDOW,
    phone: globalThis.phoneHost.connect(),
    timers,
    emit: (eventName, payload) =>
      enter(() => {
        const emitter = callable.get('RCTDeviceEventEmitter')?.();
        const emit: unknown = isRecord(emitter) ? emitter.emit : undefined;
        if (isFunction(emit)) emit.call(emitter, eventName, bridge.inward(payload));
      }),
  };
  const datePickers = createDatePickers(device);
  const { findModule, engineModules } = createModules(
    device,
    datePickers,
    bridge,
    examiner?.examineCall,
  );
  const rawModules: Record<string, object> = { ...engineModules, NativeDOMCxx: domModule(screen) };
  sendOwnEvents(screen, { ...uiManager, dispatch }, device);

  Object.assign(realm, timerGlobals(timers), errors.globals, {
    RN$Bridgeless: true,
    RN$registerCallableModule: (moduleName: string, load: AnyFunction) =>
      void callable.set(moduleName, load),
    RN$LegacyInterop_UIManager_getConstants: () => bridge.inward(LEGACY_VIEWS),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: (kind: string) =>
      bridge.inward(LEGACY_VIEWS[kind] ?? null),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => bridge.inward({}),
    __nativeComponentRegistry__hasComponent: () => true,
    nativeModuleProxy: new Proxy(realm.Object(), {
      get: (_target, moduleName) =>
        typeof moduleName === 'string'
          ? (rawModules[moduleName] ?? findModule(moduleName))
          : undefined,
    }),
    nativeFabricUIManager: uiManager.binding,
    nativeRuntimeScheduler: createScheduler(timers),
    nativePerformanceNow: () => performance.now(),
    TextEncoder,
    atob,
    btoa,
  });

  enter(() => run(readFileSync(bundle, 'utf8'), bundle));
  enter(() => {
    const registry: unknown = Reflect.get(realm, 'RN$AppRegistry');
    const start = isRecord(registry) ? registry.runApplication : undefined;
    if (!isFunction(start)) throw new Error('The bundle has registered no application.');
    start(name, bridge.inward({ rootTag: ROOT_TAG, initialProps: {}, fabric: true }));
  });

  return {
    system,
    screen,
    dispatch,
    enter,
    inward: bridge.inward,
    datePickers,
    failure: errors.failure,
    stop() {
      timers.stop();
      errors.stop();
      simulatedPhone.kill();
    },
  };
}
