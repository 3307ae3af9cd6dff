import { act, fireEvent, isInaccessible, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';

const { authentication, inbox } = simulatedPhone;
const user = userEvent.setup({ delay: null, advanceTimers: (ms) => vi.advanceTimersByTime(ms) });

const press = (name: string | RegExp, role = 'button') =>
  user.click(screen.getByRole(role, { name }));

function type(name: string, value: string) {
  fireEvent.change(screen.getByRole('textbox', { name }), { target: { value } });
}

const trace: string[] = [];

const PAGES: Record<string, () => Promise<unknown>> = {
  "What's your name?": async () => {
    type('Name', 'Noor');
    await press('Next');
  },
  'Protect your profile': async () => {
    type('Email address', 'noor@example.com');
    await press('Send code');
    await press('Yes, send code');
  },
  'Enter your code': async () => {
    type('Verification code', inbox.latestCode() ?? '');
    await press('Verify');
  },
  'This is a test version': () => press('I understand'),
  'Choose your device': () => press(/without a screen/),
};

async function go(limitS: number) {
  const out: string[] = [];
  let since = 0;
  let last = '';
  for (let s = 0; s < limitS; s++) {
    await act(() => vi.advanceTimersByTimeAsync(1000));
    await vi.dynamicImportSettled();
    const headings = screen.queryAllByRole('heading').map((h) => h.textContent);
    const line = headings.join('|');
    if (last !== line) {
      if (s - since > 3) out.push(`${last}: ${s - since} s`);
      last = line;
      since = s;
    }
    if (screen.queryByRole('tab', { name: 'Home', selected: true })) return [...out, `home after ${s}`];
    const act1 = PAGES[headings.at(-1) ?? ''] ?? (() => press(/^(Next|Got it|Done|Sign in)$/));
    try { await act1(); } catch {}
    if (authentication.isSignInPageOpen()) authentication.answerSignIn({ accountId: 'new' });
  }
  return [...out, `STUCK on ${last} since ${since}`, document.body.textContent?.slice(0, 500)];
}

const real = process.hrtime.bigint.bind(process.hrtime);
const asked = 'appUpdate gating healthData insights mediaMetadata notificationPreferences persons presentation'.split(' ') as any[];
test.each(['none', 'all slow', ...asked])('%s', async (name) => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  if (name === 'all slow') simulatedCloud.serviceNames.forEach((n) => simulatedCloud.service(n).delay(6000));
  else if (name !== 'none') simulatedCloud.service(name).silence();
  const t = real();
  await startApplication();
  const t1 = real();
  const lines = await go(200);
  console.log(name, Number((t1 - t) / 1000000n), Number((real() - t1) / 1000000n), JSON.stringify(lines), simulatedCloud.serviceNames.map((n) => [n, simulatedCloud.service(n).requests().length]).filter((x) => x[1]).join(' '));
});
