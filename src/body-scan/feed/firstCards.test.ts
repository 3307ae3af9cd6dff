import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { noteFirstFigures } from '#core/lifecycle';
import { simulatedCloud } from '#simulator/cloud';
import { feedRequest, gatherCards } from '#simulator/testing';

import { startHistory } from '../history/history.fixtures';
import { NEW_USER_KEY } from './home/cards';
import { loadPresentableData } from './home/listener';

const card = { key: NEW_USER_KEY, slotType: 'feed', component: () => null };
const loadInvitation = () => gatherCards(loadPresentableData(feedRequest, card));
const countRequests = () => simulatedCloud.service('healthData').requests().length;

test("home's first cards don't wait for the scans, which are asked for once it shows figures", async () => {
  await startHistory();
  const before = countRequests();
  expect(await loadInvitation()).toEqual([]);
  expect(countRequests()).toBe(before);

  noteFirstFigures();
  await waitFor(() => expect(countRequests()).toBeGreaterThan(before));
  expect(await loadInvitation()).toMatchObject([{ key: NEW_USER_KEY }]);
});
