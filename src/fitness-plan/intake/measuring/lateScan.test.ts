import { act, fireEvent, screen } from '@testing-library/react';
import { encode } from 'js-base64';
import { test } from 'vitest';

import { simulatedBodyScan, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

import { answerAll, press } from '../byTouch.fixtures';

const { files, network } = simulatedPhone;
const LEFT = '/documents/personFiles/account.MAYA/person-maya/bodyScans/pending/left';

test('who has just taken a scan is asked for no other, and goes on with its late result', async () => {
  simulatedPhone.reset({ onboarded: true });
  const put = (name: string, content: string) =>
    files.put(`${LEFT}/${name}`, { size: content.length, content });
  for (const side of ['front', 'left', 'back']) put(`left-${side}Image.jpg`, 'cGljdHVyZQ==');
  put('scan.json', encode(JSON.stringify({ takenAt: '2025-06-13T14:58:00.000+02:00' })));
  simulatedBodyScan.setComputing({ takesMs: 100 });
  const service = simulatedCloud.service('bodyScan');
  service.refuse(503);

  await startOnEmptyHome();
  await openPage('FitnessIntakeFlow');
  fireEvent.click(await screen.findByRole('button', { name: 'Get started' }));
  await answerAll('Lose body fat');
  await screen.findByText('Your result is on its way');
  service.recover();
  act(() => network.goOffline());
  act(() => network.goOnline());
  await screen.findByText('You have a recent body scan');
  await press('Use this scan');
  await screen.findByText('Where you start');
});
