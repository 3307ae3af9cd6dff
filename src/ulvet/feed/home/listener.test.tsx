import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { dispatch, initializeStatumFromManifests } from '#core/store';
import { HomePageManager } from '#home/feed';
import { renderPages } from '#simulator/testing';

import { setUlvetExampleAttributeA } from '../../actions';
import { ulvetManifest } from '../../manifest';
import UlvetFeedCard from './UlvetFeedCard';

const KEY = 'pct://ulvet/hello';

test('home has a card once there is somebody to greet', async () => {
  initializeStatumFromManifests({ ulvetDomain: ulvetManifest });
  const manager = HomePageManager();
  manager.setManifests([ulvetManifest]);
  await manager.initialize();
  await manager.refresh('device-sync');
  expect(manager.getLoadedSlots().get(KEY)).toEqual([]);

  dispatch(setUlvetExampleAttributeA('Maya'));
  await manager.refresh('device-sync');
  expect(manager.getLoadedSlots().get(KEY)).toEqual([{ key: KEY, data: { name: 'Maya' } }]);

  await renderPages({ Card: { screen: () => <UlvetFeedCard name="Maya" /> } }, 'Card');
  screen.getByText('Hello user, Maya');
});
