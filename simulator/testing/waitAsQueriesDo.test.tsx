import { render, screen } from '@testing-library/react';
import { useEffect, useState } from 'react';
import { expect, test, vi } from 'vitest';

const POLL_MS = 50;

test('what a wait ends on is drawn, also if the machine was busy until then', async () => {
  let isSaved = false;
  function Page() {
    const [text, setText] = useState('Saving');
    useEffect(() => {
      const save = () => {
        isSaved = true;
        setText('Saved');
      };
      setTimeout(save, POLL_MS / 2);
    }, []);
    return text;
  }
  render(<Page />);
  const wait = vi.waitFor(() => expect(isSaved).toBe(true), { interval: POLL_MS });
  // Blocks the thread, so that both timers are due in one turn.
  Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, POLL_MS * 2);
  await wait;
  screen.getByText('Saved');
});
