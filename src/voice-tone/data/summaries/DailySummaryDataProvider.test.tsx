import { act, renderHook } from '@testing-library/react';
import { use } from 'react';
import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';

import { DailySummaryDataContext, DailySummaryDataProvider } from './DailySummaryDataProvider';

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test('the days that screens add stay beside each other, until the person changes', async () => {
  const { result } = renderHook(() => use(DailySummaryDataContext), {
    wrapper: DailySummaryDataProvider,
  });

  act(() => {
    result.current.addLoading(['2024-03-10', true]);
    result.current.addLoading(['2024-03-11', true]);
    result.current.addLoading(['2024-03-10', false]);
  });
  expect(result.current.loadingMap).toEqual({ '2024-03-10': false, '2024-03-11': true });

  await act(() => Authentication.clearCurrentPersonId());
  expect(result.current.loadingMap).toEqual({});
});
