import { renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { setClient } from '#platform/media-metadata';
import { buildSettings, THIRTY_MINUTES_MS } from '#platform/utilities';
import { mediaLibrary, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { useVbcVideo } from './useVbcVideo';
import type { VbcVideo } from './videos';

const { clock } = simulatedPhone;

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  setClient();
});

test('one request finds all videos, and one that is missing leaves the last in its place', async () => {
  mediaLibrary.publish(buildSettings.get('mediaMetadataAssetVbcTutorialHairFemale'), undefined);
  const show = (initialProps: VbcVideo) => renderHook(useVbcVideo, { initialProps });
  const { result, rerender } = show('TutorialHairMale');
  await waitFor(() => expect(result.current).toBeDefined());
  const male = result.current;

  rerender('TutorialHairFemale');
  const other = show('TutorialLightingFemale').result;
  await waitFor(() => expect(other.current).toBeDefined());
  expect(result.current).toBe(male);
  rerender('TutorialLightingFemale');
  await waitFor(() => expect(result.current).toBe(other.current));
  expect(other.current).not.toBe(male);

  const { requests } = simulatedCloud.service('mediaMetadata');
  expect(requests()).toHaveLength(1);
  clock.set(Date.now() + THIRTY_MINUTES_MS);
  show('VolumeCheck');
  await waitFor(() => expect(requests()).toHaveLength(2));
});
