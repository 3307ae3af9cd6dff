/*
 * Folds short lists of actions through the body scan reducer, from an undefined state, and
 * compares what is left in the slice. The cases are those where actions repeat, come late or name
 * something the state doesn't hold.
 */
import { Map, OrderedMap } from 'immutable';
import { expect, test } from 'vitest';

import type { DomainAction } from '#core/manifest';

import { vbcDomainActionCreators as actions } from './actions';
import { vbcDomainReducer, vbcScanAssetFactory, vbcScanFactory } from './store';

/**
 * Passing `undefined` makes the reducer begin with its own initial state, so no test sees
 * another's scans.
 */
const after = (...all: DomainAction[]) => all.reduce(vbcDomainReducer, undefined);

function scan(sessionId: string, ...assetIds: string[]) {
  // These assets have neither `state` nor `fileUri`, like files that the phone hasn't looked for
  // yet.
  const assets = Map(assetIds.map((assetId) => [assetId, vbcScanAssetFactory({ assetId })]));
  return OrderedMap({ [sessionId]: vbcScanFactory({ sessionId, assets }) });
}

// The last fetch brings "front" without a `fileUri`, yet "a" stays, because the held asset
// replaces the fetched one. The "unknown" file and the "gone" session match nothing held, so they
// add nothing.
test('pages accumulate, and a refreshed scan keeps what is known of its files', () => {
  const front = { assetId: 'front', descriptor: 'front', state: 'RESOLVED', fileUri: 'a' } as const;
  const state = after(
    actions.vbcScansFetchedFromTelvo(scan('new', 'front')),
    actions.vbcScansFetchedFromTelvo(scan('old')),
    actions.vbcScanAssetsDownloaded('new', [front, { assetId: 'unknown', descriptor: '' }]),
    actions.vbcScanAssetsDownloaded('gone', [front]),
    actions.vbcScansFetchedFromTelvo(scan('new', 'front', 'back')),
  );

  // "new" is merged again after "old" but keeps its first place, as an `OrderedMap` doesn't move a
  // key that it already has.
  expect([...(state?.vbcScans.keys() ?? [])]).toEqual(['new', 'old']);
  const assets = state?.vbcScans.get('new')?.assets;
  expect(assets?.map(({ fileUri }) => fileUri).toObject()).toEqual({ front: 'a', back: undefined });
});

// "second" has replaced "first" in the handle, so the late failure of "first" finds another
// `queryId` and is dropped. The handle thus has no result, which means that "second" is still on
// its way.
test('of two overlapping questions the latest one counts', () => {
  const state = after(
    actions.vbcChronelRecordsQueryBegan('first', null),
    actions.vbcChronelRecordsQueryBegan('second', 'older'),
    actions.vbcChronelRecordsQueryFinished('first', { state: 'FAILED' }),
  );

  expect(state?.chronelRecordsQueryHistory.backwardsPagingHandle).toEqual({
    queryId: 'second',
    pagingToken: 'older',
  });
});
