import { type Bridge, copy } from './engine/createBridge';
import { createScheduler } from './engine/createScheduler';
import { type Timers, timerGlobals } from './engine/createTimers';
import { engineModules } from './engine/engineModules';
import type { AnyFunction } from './engine/values';
import type { Screen } from './views/createScreen';
import type { UiManager } from './views/createUiManager';
import { domModule } from './views/domModule';
import { LEGACY_VIEWS } from './views/legacyViews';

interface Offer {
  bridge: Bridge;
  timers: Timers;
  screen: Screen;
  uiManager: UiManager;
  findModule: (name: string) => object | undefined;
  /** Registers a module that the native side may call, by its name. */
  onCallable: (name: string, load: AnyFunction) => void;
}

/** The globals that a bundle finds before it starts. */
export function shellGlobals(offer: Offer): object {
  const { bridge, timers, screen, uiManager, findModule, onCallable } = offer;
  const ownModules: Record<string, object> = {
    ...engineModules(bridge.enter, timers),
    NativeDOMCxx: domModule(screen),
  };

  return {
    ...timerGlobals(timers),
    RN$Bridgeless: true,
    RN$registerCallableModule: onCallable,
    RN$LegacyInterop_UIManager_getConstants: () => copy(LEGACY_VIEWS),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: (kind: string) =>
      copy(LEGACY_VIEWS[kind] ?? null),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => copy({}),
    __nativeComponentRegistry__hasComponent: () => true,
    nativeModuleProxy: new Proxy(
      {},
      { get: (_target, name) => ownModules[String(name)] ?? findModule(String(name)) },
    ),
    nativeFabricUIManager: uiManager.binding,
    nativeRuntimeScheduler: createScheduler(timers),
    nativePerformanceNow: () => performance.now(),
    Intl: { DateTimeFormat: Intl.DateTimeFormat, NumberFormat: Intl.NumberFormat },
  };
}
