import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';

beforeEach(() => void vi.useFakeTimers());

test('each new title takes the focus: of a sheet at once, of a page when no sheet lies over it', async () => {
  const flow = (step: string, question?: string) => (
    <>
      <RivuzeText role="heading" autoAccessibilityFocus>
        {step}
      </RivuzeText>
      <RivuzeBottomSheet visible={question !== undefined} title={question ?? 'Which days?'} />
    </>
  );
  const { rerender } = render(flow('Your goal'));
  const seeFocusAfter = async (drawing: ReturnType<typeof flow>, title: string) => {
    rerender(drawing);
    await act(() => vi.advanceTimersByTimeAsync(1000));
    expect(document.activeElement).toBe(screen.getByText(title));
  };

  await seeFocusAfter(flow('Your goal', 'Which meals?'), 'Which meals?');
  await seeFocusAfter(flow('Your goal', 'Which days?'), 'Which days?');
  await seeFocusAfter(flow('Your plan', 'Which days?'), 'Which days?');
  await seeFocusAfter(flow('Your plan'), 'Your plan');
});
