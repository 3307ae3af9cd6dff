import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { getVbcScans, storeVisualBodyComposition } from '../history';
import { MAYA, MAYAS_FILES, newScan, startHistory } from '../history/history.fixtures';
import { rivuzeVbcManifest } from '../manifest';
import { fetchVisibilitySetting, storeVisibilitySetting } from '../results/body/visibilitySettings';

const { files } = simulatedPhone;

test('local files can be deleted, and the scans come back from the cloud', async () => {
  await startHistory();
  simulatedHealthData.addBodyScans(MAYA, 1);
  await storeVisualBodyComposition(newScan('taken'));
  files.put(`${MAYAS_FILES}/kept/taken-frontImage.jpg`, { size: 3 });
  await storeVisibilitySetting('isImageVisible', true);
  await renderPages(rivuzeVbcManifest.debugPages, 'VbcDebugPage', undefined, { keepsStore: true });

  fireEvent.click(await screen.findByText('Download Sm4-2 basisV artifact'));
  await expect.poll(() => files.paths().join()).toContain('sm4-2_tris_basisV-1.0.0');
  fireEvent.click(screen.getByText('Delete Sm4-2 basisV artifact'));
  await expect.poll(() => files.paths().join()).not.toContain('sm4-2');

  fireEvent.click(screen.getByText('Delete All Local Data'));
  await expect.poll(() => files.paths()).toEqual([]);
  await expect.poll(() => getVbcScans().size).toBe(2);
  expect(await fetchVisibilitySetting('isImageVisible')).toBe(false);
});
