import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import {
  followDays,
  initializeLifecycleManager,
  rivuzeLifecycleManager as manager,
  startAppLifecycle,
  useLifecycle,
} from '#core/lifecycle';
import type { DomainManifest, LifecycleHandler } from '#core/manifest';
import { simulatedPhone } from '#simulator/phone';

const { appState, clock, metrics, log } = simulatedPhone;

function domain(name: string, lifecycleHandler: LifecycleHandler): DomainManifest {
  return { name, pages: {}, debugPages: {}, lifecycleHandler };
}

const metricsOf = (method: string) => metrics.list(method).map(({ metric }) => metric);

const events = {
  mount: startAppLifecycle,
  login: manager.notifyLoginStart,
  authenticated: manager.notifyAccountAuthenticated,
  onboarding: manager.notifyOobeStart,
  main: manager.notifyMainExperience,
  logout: manager.notifyLogOut,
};

beforeEach(() => {
  manager.resetStateMachine();
  initializeLifecycleManager([]);
});

test.each<[string, (keyof typeof events)[]]>([
  ['an ordinary start', ['main']],
  ['an unfinished onboarding', ['onboarding', 'main']],
  ['a first sign-in', ['login', 'authenticated', 'onboarding', 'main']],
  ['signing out and in', ['main', 'logout', 'login', 'authenticated', 'main']],
  ['signing out of onboarding', ['onboarding', 'logout', 'login', 'authenticated', 'main']],
  ['a session ended by the service', ['main', 'login', 'authenticated', 'main']],
  ['another account after that', ['main', 'login', 'logout', 'authenticated', 'main']],
  ['a start that finds another account', ['logout', 'main']],
  ['a second onboarding', ['main', 'onboarding', 'main']],
])('%s leads to the main experience, with each hook in its turn', (_, journey) => {
  const heard: string[] = [];
  const hear = (event: keyof typeof events) => () => void heard.push(event);
  initializeLifecycleManager([
    domain('Sleep', {
      onShellAppMount: hear('mount'),
      onLoginStart: hear('login'),
      onAccountAuthenticated: hear('authenticated'),
      onOobeStart: hear('onboarding'),
      onMainExperience: hear('main'),
      onLogout: hear('logout'),
    }),
  ]);

  startAppLifecycle();
  for (const event of journey) events[event]();

  expect(manager.getCurrentState()).toBe('mainExperience');
  expect(metrics.values('LifecycleTransition', 'SuccessRate')).toEqual([
    1,
    ...journey.map(() => 1),
  ]);
  expect(heard).toEqual(['mount', ...journey]);
});

test('an event out of turn is counted, and its hooks run all the same', () => {
  const onMainExperience = vi.fn();
  initializeLifecycleManager([domain('Sleep', { onMainExperience })]);

  manager.notifyMainExperience();

  expect(onMainExperience).toHaveBeenCalledOnce();
  expect(metrics.values('LifecycleTransition', 'SuccessRate')).toEqual([0]);
  expect(metricsOf('LifecycleManager')).toEqual([
    'LifecycleError.InvalidTransition',
    'LifecycleError.InvalidTransition.initial.onMainExperience',
    'Transition.initial.onMainExperience.initial',
  ]);
});

test('hooks that throw, reject or hang hold up no other, and each is timed by itself', async () => {
  initializeLifecycleManager([
    domain('Throws', {
      onShellAppMount() {
        throw new Error('At once');
      },
    }),
    domain('Rejects', { onShellAppMount: () => Promise.reject(new Error('Later')) }),
    domain('Hangs', { onShellAppMount: () => new Promise(() => {}) }),
    domain('Works', { onShellAppMount: () => Promise.resolve() }),
  ]);

  startAppLifecycle();

  await vi.waitFor(() => expect(metricsOf('Lifecycle.onAppMount')).toHaveLength(3));
  expect(metricsOf('Lifecycle.onAppMount.Works')).toEqual(['ExecutionTime']);
  expect(metricsOf('Lifecycle.onAppMount.Rejects')).toEqual(['ExecutionTime.FailedExecution']);
  expect(metrics.values('LifecycleManager', 'LifecycleError.ExceptionInHandler')).toEqual([1, 1]);
  expect(log.messages({ level: 'error' })).toEqual([
    'Error thrown for lifecycle event=onAppMount manifest=Throws: Error: At once',
    'Error thrown for lifecycle event=onAppMount manifest=Rejects: Error: Later',
  ]);
});

test("a manifest's own sign-out hook runs, with a warning, only where its handler has none", () => {
  const [older, newer, replaced] = [vi.fn(), vi.fn(), vi.fn()];
  initializeLifecycleManager([
    { ...domain('Older', {}), onLogout: older },
    { ...domain('Both', { onLogout: newer }), onLogout: replaced },
  ]);

  startAppLifecycle();
  manager.notifyLogOut();

  expect([older, newer, replaced].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 0]);
  expect(log.messages({ level: 'warn' })).toEqual([
    "Older should remove 'onLogOut' in favor of implementing the manifest LifecycleHandler",
  ]);
});

test('one can wait until every sign-out hook has ended, also after one has failed twice', async () => {
  const failing = vi.fn(() => Promise.reject(new Error('Storage')));
  let hasForgotten = false;
  async function forgetSlowly() {
    await new Promise((resolve) => setTimeout(resolve, 20));
    hasForgotten = true;
  }
  initializeLifecycleManager([
    domain('Fails', { onLogout: failing }),
    domain('Slow', { onLogout: forgetSlowly }),
  ]);

  manager.notifyLogOut();
  manager.notifyAccountAuthenticated();
  await manager.waitForLogOutHooks();

  expect(hasForgotten).toBe(true);
  expect(failing).toHaveBeenCalledTimes(2);
});

test('the first return of a new day has a hook of its own', () => {
  const onNewDay = vi.fn();
  initializeLifecycleManager([domain('Sleep', { onNewDay })]);
  followDays();
  const comeBackAfter = (hours: number) => {
    appState.set('background');
    clock.jump(hours * 3_600_000);
    appState.set('active');
    return onNewDay.mock.calls.length;
  };
  expect(comeBackAfter(24)).toBe(0);

  startAppLifecycle();
  manager.notifyMainExperience();
  expect([comeBackAfter(1), comeBackAfter(23), comeBackAfter(1)]).toEqual([1, 2, 2]);

  clock.setTimeZone('Asia/Tokyo');
  expect(comeBackAfter(1)).toBe(3);
});

test('a screen follows the state, also back to the beginning', () => {
  const { result } = renderHook(useLifecycle);

  act(startAppLifecycle);
  act(manager.notifyMainExperience);
  expect(result.current).toBe('mainExperience');

  act(manager.resetStateMachine);
  expect(result.current).toBe('initial');
});
