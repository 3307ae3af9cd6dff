/*
 * Opens the debug pages on a simulated phone and cloud, and works them as a tester would, through
 * buttons, switches and pickers. The checks look at the page and also behind it, in files,
 * storage, shared state, logged errors and sent requests. The simulated phone is reset before each
 * test, but the trainer's configuration isn't, so the test that changes it restores it.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, expect, test, vi } from 'vitest';

import { storage } from '#camera-workouts/base';
import { AiwModelKey } from '#camera-workouts/content';
import { getAiwState } from '#camera-workouts/slice';
import { resetSequencingConfig, SEQUENCING_CONFIG } from '#camera-workouts/trainer';
import { aiwManifest } from '#manifest/camera-workouts';
import { setClient } from '#platform/media-metadata';
import { simulatedArtifacts, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

const { files, permissions } = simulatedPhone;
const { debug } = storage;

/**
 * Typed by the manifest's debug pages, so a page that is renamed or removed there fails to compile
 * here.
 */
const openPage = (name: keyof typeof aiwManifest.debugPages) =>
  renderPages(aiwManifest.debugPages, name, undefined, { slices: { aiwDomain: aiwManifest } });
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
/**
 * Waits for the text to appear, and rejects if it doesn't in time. The calls that ignore its
 * result still serve as checks.
 */
const untilShown = (text: string | RegExp) => screen.findByText(text);

// Files, permissions and requests would otherwise carry over from one test to the next.
beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  setClient();
});

test('the cache can be cleared, and what was measured is shown', async () => {
  // The sizes are chosen for round sums: 1536 bytes are 1.50 KB, and with the 512 below they make
  // 2048 bytes, or 2.00 KB.
  files.put('/documents/aiw/assets/clip.mp4', { size: 1536 });
  files.put('/documents/aiw/debug/frame.jpg', { size: 512 });
  await openPage('DebugFeatures');
  await untilShown('Total Size: 2.00 KB');
  await untilShown('assets: 1.50 KB');

  fireEvent.click(screen.getByTestId('clearCachesFolder'));
  await untilShown('Total Size: 0.00 Bytes');
  // Checks the files themselves, as a page that merely reset its total would pass the line above.
  expect(files.paths()).toEqual([]);
});

test('an option holds at once and is stored, until all are reset', async () => {
  await openPage('DebugFeatures');
  // Looks the switch up anew on each call, so the later check doesn't rely on an element from
  // before the reset.
  const findSwitch = () => screen.findByRole('switch', { name: 'Show volume sliders' });
  fireEvent.click(await findSwitch());
  expect(getAiwState().debugState.showDebugMusicVolume).toBe(true);
  // State is checked directly after the click, but storage is written asynchronously and has to be
  // polled.
  await vi.waitFor(async () => expect(await debug.showDebugMusicVolume.read()).toBe(true));

  press(/Repetitions of the sample/);
  await userEvent.selectOptions(await screen.findByRole('combobox'), '3');
  // The select works with the text '3', while the stored value must be the number 3.
  await vi.waitFor(async () => expect(await debug.maxRepCount.read()).toBe(3));
  fireEvent.click(screen.getByTestId('Close'));

  press('Reset all options');
  // A reset leaves nothing stored, which differs from storing a default value.
  await vi.waitFor(async () => expect(await debug.maxRepCount.read()).toBeUndefined());
  await vi.waitFor(async () =>
    expect((await findSwitch()).getAttribute('aria-checked')).toBe('false'),
  );
  expect(getAiwState().debugState.showDebugMusicVolume).toBe(false);
});

test('the rules for the clips are changed while a workout reads them', async () => {
  await openPage('DebugFeatures');
  press('Trainer logic');
  fireEvent.click(await screen.findByRole('switch', { name: /DISABLE FOR SHORT EXERCISES/i }));
  // One click leads to false, so the setting must be on at the start. The configuration object
  // itself is read, because it is what the trainer uses.
  expect(SEQUENCING_CONFIG.rep_counting_cues.disable_for_short_exercises).toBe(false);

  press(/MINIMUM REQUIRED REP COUNT/i);
  const picker = await screen.findByRole('combobox');
  // The choices are the digits 0 to 9.
  expect(picker.children).toHaveLength(10);
  await userEvent.selectOptions(picker, '7');
  expect(SEQUENCING_CONFIG.form_filler.minimum_required_rep_count).toBe(7);
  // The configuration is shared by the whole module, and the 7 would otherwise leak into later
  // tests.
  resetSequencingConfig();
});

test('models are fetched, and one that fails is at the top', async () => {
  // Set before the page opens, so that exactly one model fails while the rest load.
  simulatedArtifacts.setTrouble(AiwModelKey.REPS_COUNT, 'missing');
  await openPage('ArvexDebugPage');
  await untilShown('Fetch results - 0 ms');
  fireEvent.click(screen.getByTestId('fetch_all_aiw_models'));

  // Reads the artifact keys in the order of the page, which is what shows the sorting.
  const findKeys = () => screen.getAllByText(/-android$/).map(({ textContent }) => textContent);
  // Both conditions are needed: a card appears as soon as its download starts, so the full number
  // alone doesn't mean that all have ended.
  await vi.waitFor(() => {
    expect(findKeys()).toHaveLength(Object.keys(AiwModelKey).length);
    expect(screen.queryByText('Downloading...')).toBeNull();
  });
  const keys = findKeys();
  // The failed model comes first although the others have finished too, because failures are
  // sorted ahead of completed downloads.
  expect(keys[0]).toBe('rep-count-android');
  expect(screen.getAllByText('Error')).toHaveLength(1);
});

test('an artifact is asked for with the fields that are filled', async () => {
  await openPage('ArvexDebugPage');
  // The button is missing until fields are filled, so a request can't be sent from an empty form.
  expect(screen.queryByTestId('fetch_custom_artifact')).toBeNull();
  const fill = (label: RegExp, value: string) =>
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
  fill(/^ArtifactKey/, 'rep-count-android');
  fill(/^OS/, 'android');
  fill(/^Version/, '1.3.0');
  fireEvent.click(screen.getByTestId('fetch_custom_artifact'));

  // Only a completed card has a line made up of just the time. The anchors keep the page's 'Fetch
  // results' heading from matching.
  await untilShown(/^\d+ ms$/);
  const [request] = simulatedCloud.service('artifacts').requests();
  // The filter travels as Base64 in the query. The fallbacks turn a missing request into a failed
  // expectation below instead of a thrown error.
  const question = new URL(request?.url ?? '').searchParams.get('artifactFilter') ?? '';
  expect(atob(question)).toContain('"version":["1.3.0"]');
  // The build field was left blank, and must be left out of the filter instead of sent empty.
  expect(atob(question)).not.toContain('build');
});

test('a clip that was never published fails the verification, and the others pass', async () => {
  await openPage('WorkoutAssetsDebugPage');
  fireEvent.click(await screen.findByTestId('verifyAssets'));
  await untilShown('VERIFICATION FAILED!!!');
  // The sheet shows the part of an id after its last dot. One clip lacks both its video and its
  // first frame, so an id appears in each list.
  screen.getByText('unpublished');
  screen.getByText('unpublished-first');
  fireEvent.click(screen.getByTestId('Close'));

  // Narrowing to 'warmup' leaves out the unpublished clip, which shows that just the narrowed
  // clips are verified.
  fireEvent.change(screen.getByLabelText(/^Type File Name/), { target: { value: 'warmup' } });
  fireEvent.click(screen.getByTestId('verifyAssets'));
  await untilShown('VERIFICATION PASSED SUCCESSFULLY!!!');
});

test("the phone's models count without a workout, and stop with the page", async () => {
  // Granted before the page opens, so that the start isn't held up by a missing permission.
  permissions.set('camera', 'granted');
  const { unmount } = await openPage('AiwAlgoOrchestration');
  press('Start');
  await untilShown(/PERSON_DETECTION/);
  // Unmounts while the models are still counting. `act` lets the cleanup finish before the log is
  // read, so an error raised while stopping would be found.
  await act(async () => unmount());
  expect(simulatedPhone.log.messages({ level: 'error' })).toEqual([]);
});
