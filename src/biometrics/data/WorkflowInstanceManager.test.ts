/*
 * Checks that a workflow keeps one id through simultaneous calls, restarts, resets and storage
 * failures. Each `start` launches the module anew, so an id that a second `start` finds again must
 * come from storage, not from the first manager's memory.
 */
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

async function start() {
  const { WorkflowInstanceManager } = await launch(() => import('./WorkflowInstanceManager'));
  return WorkflowInstanceManager.getInstance();
}

test('two first calls share an id, which outlasts a restart', async () => {
  const manager = await start();
  const [id, same, other] = await Promise.all(
    ['Workout', 'Workout', 'Scan'].map((name) => manager.getWorkflowId(name)),
  );
  expect(same).toBe(id);
  expect(other).not.toBe(id);
  expect(await (await start()).getWorkflowId('Workout')).toBe(id);
});

test('after a reset, waited for or not, comes a new id that stays stored', async () => {
  const manager = await start();
  const before = manager.getWorkflowId('Workout');
  // Nothing waits for this reset, so only the manager's queue keeps the next call from reading the
  // old id.
  void manager.resetWorkflowId('Workout');
  const after = await manager.getWorkflowId('Workout');

  expect(after).not.toBe(await before);
  expect(await (await start()).getWorkflowId('Workout')).toBe(after);
});

test('a failed read makes a new id, and a failed write fails and keeps none', async () => {
  const manager = await start();
  simulatedPhone.steps.refuse('KeyValueStore.setItem Workout', 1);
  await expect(manager.getWorkflowId('Workout')).rejects.toThrow('setItem');

  // The rejected call cached no id, so this one does go to storage. A failed read counts as no id.
  simulatedPhone.steps.refuse('KeyValueStore.getItem Workout', 1);
  const id = await manager.getWorkflowId('Workout');
  expect(await (await start()).getWorkflowId('Workout')).toBe(id);
});
