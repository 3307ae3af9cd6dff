import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import type { CardMetadataMap } from '#home/cards';
import type { CardMetadata } from '#home/feed';
import { CohortixConfigProvider, cohortixProvider } from '#home/treatments';
import { simulatedPhone } from '#simulator/phone';

import { useFitnessPlanContent, useFitnessPlanInterventionContent } from './planSections';
import { usePlanSection } from './usePlanSection';

const { appState, experiments, metrics } = simulatedPhone;

function cardOf(key: string, slotType: string, providerDefinedIndex?: number): CardMetadata {
  const registeredCard = { key, slotType, component: () => null };
  const loadedCard = { key, data: {} };
  return { domain: 'ZPX', slotType, registeredCard, loadedCard, providerDefinedIndex };
}

const mapOf = (...cards: CardMetadata[]): CardMetadataMap =>
  new Map(cards.map((card) => [card.registeredCard.key, card]));
const keysOf = (rows: readonly { key: string }[]) => rows.map(({ key }) => key);
const counts = () =>
  ['FitnessPlanHasContent', 'FitnessPlanContentLengthErrorCount'].map((method) =>
    metrics.values(method, 'Count'),
  );

const wrapper = CohortixConfigProvider;
const usePlanContent = (cards: CardMetadataMap) => useFitnessPlanContent(cards, []);

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await cohortixProvider.clear();
  experiments.setTreatment('QWV_ALPHA_578479', 'T1');
});

test("the plan's cards stand under their title in the server's order, and are counted once", async () => {
  const cards = [
    cardOf('last', 'FitnessPlanContent'),
    cardOf('first', 'FitnessPlanContent', 3),
    { ...cardOf('unloaded', 'FitnessPlanContent', 1), loadedCard: undefined },
    cardOf('other', 'scheduled', 0),
  ];
  const { result, rerender } = renderHook(usePlanContent, {
    initialProps: mapOf(...cards),
    wrapper,
  });
  expect(result.current).toEqual([]);

  await waitFor(() => expect(keysOf(result.current).slice(1)).toEqual(['first', 'last']));
  expect(result.current[0]?.data).toEqual({ title: 'Your Fitness Plan' });

  const before = result.current;
  rerender(mapOf(...cards, cardOf('new', 'feed')));
  expect(result.current).toBe(before);
  expect(counts()).toEqual([[1], [1]]);
});

test('a section without cards has no title, and counts that', async () => {
  const { result } = renderHook(usePlanContent, { initialProps: mapOf(), wrapper });

  await waitFor(() => expect(counts()).toEqual([[0], [0]]));
  expect(result.current).toEqual([]);
});

test('the interventions are released to nobody yet', async () => {
  experiments.setTreatment('QWV_ALPHA_631776', 'T1');
  const cards = mapOf(cardOf('plan', 'FitnessPlanContent'), cardOf('nudge', 'Intervention'));
  const { result } = renderHook(
    () => ({
      plan: usePlanContent(cards),
      interventions: useFitnessPlanInterventionContent(cards),
    }),
    { wrapper },
  );

  await waitFor(() => expect(result.current.plan).toHaveLength(2));
  expect(result.current.interventions).toEqual([]);
  expect(metrics.values('FitnessPlanInterventionHasContent', 'Count')).toEqual([]);
});

test('behind a gate that has closed, a section takes no new card and keeps none that is gone', () => {
  const logNames = { cards: 'Cards', items: 'Items' };
  const section = { slotType: 'Slot', title: 'Title', logNames, recordCount() {} };
  const [old, added] = [cardOf('old', 'Slot'), cardOf('added', 'Slot')];
  const { result, rerender } = renderHook(
    ({ cards, isOpen }) => usePlanSection(section, cards, isOpen, false),
    { initialProps: { cards: mapOf(old), isOpen: true } },
  );

  rerender({ cards: mapOf(old, added), isOpen: false });
  expect(keysOf(result.current)).toEqual(['Slot-title', 'old']);
  rerender({ cards: mapOf(added), isOpen: false });
  expect(result.current).toEqual([]);

  rerender({ cards: mapOf(old), isOpen: false });
  expect(keysOf(result.current)).toEqual(['Slot-title', 'old']);
  act(() => appState.set('background'));
  act(() => appState.set('active'));
  expect(result.current).toEqual([]);
});
