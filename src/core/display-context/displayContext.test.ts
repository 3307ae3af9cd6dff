import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';

import type { DomainAction } from '#core/manifest';
import { simulatedPhone } from '#simulator/phone';
import { launch, processorTimeOf, untilFastEnough } from '#simulator/testing';

const { metrics, log } = simulatedPhone;

/** Starts a new process. Its plan slice is whatever is saved in it. */
async function start() {
  const app = await launch(async () => ({
    ...(await import('#core/store')),
    ...(await import('#core/display-context')),
  }));
  const store = {
    domainFieldName: 'pfpDomain',
    actionCreators: {},
    shouldHandleAction: ({ type }: DomainAction) => type === 'SAVE',
    reducer: (_: unknown, { payload }: DomainAction) => payload,
  };
  app.initializeStatumFromManifests({ pfpDomain: { store } });
  return { ...app, save: (slice: object) => app.dispatch({ type: 'SAVE', payload: slice }) };
}

const enrolled = { fitnessEnrolled: true, userPersona: 'Fitness' };
const notEnrolled = { fitnessEnrolled: false, userPersona: 'Default' };

test.each([
  ['an active plan', { latestPlan: { status: 'ACTIVE' } }, enrolled],
  ['an active program', { fitnessProgram: { status: { isActive: true } } }, enrolled],
  ['a cancelled plan', { latestPlan: { status: 'CANCELED' } }, notEnrolled],
  ['an ended program', { fitnessProgram: { status: { isActive: false } } }, notEnrolled],
  ['no plan', {}, notEnrolled],
  ['a broken program', { fitnessProgram: {} }, notEnrolled],
])('follows the store to %s', async (_, slice, context) => {
  const app = await start();
  app.initializeDisplayContext();

  app.save(slice);

  expect(app.displayContextSubject.value).toEqual(context);
});

test('is initialised once, and a store without plans is no error', async () => {
  const app = await start();

  app.initializeDisplayContext();
  app.initializeDisplayContext();
  expect(app.displayContextSubject.value).toEqual(notEnrolled);
  app.dispatch({ type: 'OTHER' });
  app.save({});

  expect(metrics.values('computeDisplayContext', 'Initialization')).toEqual([1]);
  expect(metrics.values('computeDisplayContext', 'StoreUpdate')).toEqual([1]);
  expect(log.messages({ level: 'error' })).toEqual([]);
});

test('a screen is drawn again only when a field has changed', async () => {
  const app = await start();
  const drawn: unknown[] = [];
  renderHook(() => drawn.push(app.useDisplayContext()));

  act(app.initializeDisplayContext);
  act(() => app.save({}));
  act(() => app.save({ latestPlan: { status: 'ACTIVE' } }));
  act(() => app.dispatch({ type: 'OTHER' }));

  expect(drawn).toEqual([null, notEnrolled, enrolled]);
});

test('dispatches that change no plan each publish a context, and cost the phone nothing', async () => {
  const app = await start();
  app.initializeDisplayContext();
  const published = new Set<unknown>();
  app.displayContextSubject.subscribe((context) => published.add(context));
  metrics.clear();

  await untilFastEnough(() => {
    published.clear();
    const time = processorTimeOf(() => {
      for (let count = 0; count < 1000; count += 1) app.dispatch({ type: 'OTHER' });
    });
    expect(time).toBeLessThan(100);
  });

  expect(published.size).toBe(1000);
  expect(metrics.list()).toEqual([]);
});
