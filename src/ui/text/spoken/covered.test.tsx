import { act, render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { RivuzeBanner } from '#ui/banners';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { RivuzeToastContextProvider, toastApi } from '#ui/toasts';

const { platform, screenReader } = simulatedPhone;

async function pass() {
  for (let step = 0; step < 10; step++) await act(() => vi.advanceTimersByTimeAsync(100));
}

beforeEach(() => {
  vi.useFakeTimers();
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

test.each(['android', 'ios'] as const)(
  'a page under a sheet speaks once that has closed, and the sheet and toasts at once: %s',
  async (system) => {
    platform.set(system);
    const page = (isOpen: boolean, hasFailed: boolean) => (
      <RivuzeToastContextProvider>
        {hasFailed && <RivuzeText role="alert">The list is old</RivuzeText>}
        <RivuzeBottomSheetContent
          visible={isOpen}
          onCloseTouch={() => {}}
          headline="New alarm"
          ctaButtonText="Save"
          ctaButtonOnPress={() => {}}
        >
          {hasFailed && <RivuzeText role="alert">Not saved</RivuzeText>}
        </RivuzeBottomSheetContent>
      </RivuzeToastContextProvider>
    );
    const { rerender } = render(page(true, false));
    await pass();

    rerender(page(true, true));
    await pass();
    expect(screenReader.announcements()).toEqual(['Not saved']);

    act(() =>
      toastApi.showToast({ toastID: 'a', toastCategory: 'a', toastType: 'default', text: 'Saved' }),
    );
    await pass();
    expect(screenReader.announcements()).toEqual(['Not saved', 'Saved']);

    rerender(page(false, true));
    await pass();
    expect(screenReader.announcements()).toEqual(['Not saved', 'Saved', 'The list is old']);
  },
);

test('a tip says nothing by itself', async () => {
  render(<RivuzeBanner isTip bannerID="tip" bodyText="Set the volume here" />);
  await pass();
  expect(screenReader.announcements()).toEqual([]);
});
