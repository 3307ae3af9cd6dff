import { simulatedPhone } from '#simulator/phone';

import type { Examiner } from './checks/createExaminer';
import { type Bridge, copy, createBridge } from './engine/createBridge';
import { createTimers } from './engine/createTimers';
import { type AnyFunction, isFunction, isRecord, type PhoneSystem } from './engine/values';
import { watchForErrors } from './engine/watchForErrors';
import { createModules } from './modules/createModules';
import { createDatePickers, type DatePickers } from './modules/datePickers';
import type { Device } from './modules/Device';
import { shellGlobals } from './shellGlobals';
import { engine } from './surroundings/engine';
import { createLayout } from './views/createLayout';
import { createScreen, ROOT_TAG, type Screen } from './views/createScreen';
import { createUiManager, type UiManager } from './views/createUiManager';
import { sendOwnEvents } from './views/sendOwnEvents';

const WINDOW = { width: 390, height: 844 };

/** One run of the application. */
export interface Shell {
  system: PhoneSystem;
  screen: Screen;
  dispatch: UiManager['dispatch'];
  /** Calls into the application as the native side does, so that its errors are caught. */
  enter: Bridge['enter'];
  datePickers: DatePickers;
  /** Rejects with the first error that would end the application on a phone. */
  failure: Promise<never>;
  /** Shows what the bundle has registered under that name, once its script has run. */
  showApplication(name: string): void;
}

/** Gives a release bundle what a phone's native shell has ready for it, on the simulated phone. */
export function startShell(system: PhoneSystem, examiner: Examiner): Shell {
  if (!globalThis.phoneHost) throw new Error('The simulated phone is not installed.');
  simulatedPhone.platform.set(system);

  const errors = watchForErrors();
  const enter = (work: () => unknown) => {
    try {
      work();
    } catch (error) {
      errors.report(error, { isFatal: true });
    }
  };
  const bridge = createBridge(enter);
  const timers = createTimers(enter);

  const screen = createScreen(createLayout(WINDOW));
  const uiManager = createUiManager(screen);
  const dispatch: UiManager['dispatch'] = (view, eventName, payload) =>
    enter(() => uiManager.dispatch(view, eventName, copy(payload)));

  const callable = new Map<string, AnyFunction>();
  /** Calls a function that the bundle has registered for the native side. */
  const call = (moduleName: string, functionName: string, ...args: unknown[]) =>
    enter(() => {
      const module = callable.get(moduleName)?.();
      const member = isRecord(module) ? module[functionName] : undefined;
      if (!isFunction(member)) throw new Error(`The bundle has no ${moduleName}.${functionName}.`);
      member.apply(module, args.map(copy));
    });

  const device: Device = {
    system,
    window: WINDOW,
    phone: globalThis.phoneHost.connect(),
    timers,
    emit: (eventName, payload) => call('RCTDeviceEventEmitter', 'emit', eventName, payload),
  };
  // The task with which Android's shell keeps the application awake for an upload.
  if (system === 'android') {
    device.phone.listen('BandDataUpload', 'UploadHandedOver', () =>
      call('AppRegistry', 'startHeadlessTask', 1, 'StayAwake', {}),
    );
  }
  const datePickers = createDatePickers(device);
  const findModule = createModules(device, datePickers, bridge, examiner.examineCall);
  sendOwnEvents(screen, dispatch, device);

  const onCallable = (moduleName: string, load: AnyFunction) => void callable.set(moduleName, load);
  const offer = { bridge, timers, screen, uiManager, findModule, onCallable };
  Object.assign(engine.global, errors.globals, shellGlobals(offer));

  return {
    system,
    screen,
    dispatch,
    enter,
    datePickers,
    failure: errors.failure,
    showApplication: (name) =>
      call('AppRegistry', 'runApplication', name, {
        rootTag: ROOT_TAG,
        initialProps: {},
        fabric: true,
      }),
  };
}
