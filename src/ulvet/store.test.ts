import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators, getState, initializeStatumFromManifests } from '#core/store';

import { setUlvetExampleAttributeA, setUlvetExampleAttributeB } from './actions';
import { ulvetManifest } from './manifest';

beforeEach(() => initializeStatumFromManifests({ ulvetDomain: ulvetManifest }));

test('the first action creates the slice, with the other attribute unset', () => {
  dispatch(setUlvetExampleAttributeB('second'));

  expect(getState().ulvetDomain?.exampleAttributeA).toBeUndefined();
  expect(getState().ulvetDomain?.exampleAttributeB).toBe('second');
});

test('setting one attribute keeps the other', () => {
  dispatch(setUlvetExampleAttributeA('first'));
  dispatch(getActionCreators().setUlvetExampleAttributeB('second'));

  expect(getState().ulvetDomain?.toObject()).toEqual({
    exampleAttributeA: 'first',
    exampleAttributeB: 'second',
  });
});

test.each(['COMMON_INIT', 'constructor'])('the action "%s" is not for this slice', (type) => {
  dispatch({ type });

  expect(getState().ulvetDomain).toBeUndefined();
});
