import { beforeEach, expect, test } from 'vitest';

import { dispatch, getState } from '#core/store';
import { Authentication } from '#platform/authentication';

import { braskActionCreators as actions } from './actions';
import { storedIsFirstTimeUser } from './base/storedValues';
import { braskManifest } from './manifest';
import { startMovementStore, THEO } from './movement.fixtures';
import { initialBraskState } from './store';

beforeEach(startMovementStore);

const results = () => getState().braskDomain?.sessionDataResultsState;

test('a value ends the loading and clears the error, and neither of those loses the last value', () => {
  expect(getState().braskDomain).toBeUndefined();
  const error = new Error('offline');

  dispatch(actions.setSessionDataResults([]));
  dispatch(actions.setSessionDataResultsLoading());
  dispatch(actions.setSessionDataResultsError(error));
  expect(results()).toMatchObject({
    sessionDataResults: [],
    sessionDataResultsError: error,
    isSessionDataResultsLoading: false,
  });

  dispatch(actions.setSessionDataResults([]));
  expect(results()?.sessionDataResultsError).toBeUndefined();
});

test('after one assessment was deleted, the next one can be', () => {
  dispatch(actions.setDeleteSessionSuccess());
  dispatch(actions.setSelectedSessionDataResult(undefined));
  expect(results()?.deleteSessionSuccess).toBe(false);
});

test('nothing of the last person is left, nor of who deletes their assessments', async () => {
  void braskManifest.initialize();
  dispatch(actions.setUsername('Maya'));
  await Authentication.setCurrentPersonId(THEO);
  expect(getState().braskDomain).toEqual(initialBraskState);

  dispatch(actions.setUsername('Theo'));
  await storedIsFirstTimeUser.write(false);
  await braskManifest.onAppDataDeletionRequested('VBC');
  expect(getState().braskDomain?.username).toBe('Theo');

  await braskManifest.onAppDataDeletionRequested('Brask');
  expect(getState().braskDomain).toEqual(initialBraskState);
  expect(await storedIsFirstTimeUser.read()).toBeNull();
});
