import { render, screen } from '@testing-library/react';
import { createElement } from 'react';
import { expect, test } from 'vitest';

import { HomePageManager } from '#home/feed';

import { createSimulatedDomains } from './index';
import SimulatedCard from './SimulatedCard';

test('a card shows its figure, and every fifth has a new one after a sync', async () => {
  const manager = HomePageManager();
  manager.setManifests(createSimulatedDomains({ count: 1, cardsEach: 2 }).manifests);
  await manager.initialize();
  await manager.refresh('device-sync');

  const { registeredSlots, loadedSlots } = manager.getSnapshot();
  for (const { key, component } of registeredSlots.get('feed')?.get('Walking') ?? []) {
    const props = { ...loadedSlots.get(key)?.[0]?.data, cardKey: key };
    render(createElement(component, props));
  }

  const cards = await Promise.all(
    ['card1', 'card2'].map((name) => screen.findByTestId(`pct://walking/${name}`)),
  );
  expect(cards.map(({ textContent }) => textContent)).toEqual([
    'Walking 16,421 steps todaySee details',
    'Walking 26,430 steps todaySee details',
  ]);
});

test('a broken card throws while it is drawn', () => {
  const card = <SimulatedCard cardKey="a" title="Walking 1" figure={1} unit="steps" isBroken />;

  expect(() => render(card)).toThrow('Walking 1 was told to break.');
});
