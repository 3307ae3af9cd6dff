import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import { expect, onTestFinished, test } from 'vitest';

const keepBusy = (ms: number) => {
  const end = performance.now() + ms;
  while (performance.now() < end);
};

/**
 * Keeps the thread busy once the test knows of the draw, but before React has had its next turn.
 */
function keepBusyAfter(microtasks: number) {
  if (microtasks === 0) keepBusy(5);
  else queueMicrotask(() => keepBusyAfter(microtasks - 1));
}

function openButton() {
  const done: string[] = [];
  let change = () => {};
  function Button() {
    const [name, setName] = useState('Stop');
    change = () => setName('Upload');
    // A draw that takes longer than React's share of the time puts off its effects.
    keepBusy(20);
    return (
      <Pressable role="button" disabled={name === 'Stop'} onPress={() => done.push(name)}>
        <Text>{name}</Text>
      </Pressable>
    );
  }
  render(<Button />);
  return { done, change: () => change() };
}

/** Calls back in the same moment as the draw. */
function whenDrawn(then: () => void) {
  const observer = new MutationObserver(then);
  observer.observe(document.body, { characterData: true, childList: true, subtree: true });
  onTestFinished(() => observer.disconnect());
}

test('who presses a button as soon as it has changed does what it now says', async () => {
  const { done, change } = openButton();
  const changed = new Promise<void>(whenDrawn);
  change();
  await changed;
  fireEvent.click(screen.getByRole('button', { name: 'Upload' }));
  expect(done).toEqual(['Upload']);
});

test('so does who has waited for it, and presses twice at once', async () => {
  const { done, change } = openButton();
  whenDrawn(() => keepBusyAfter(50));
  change();
  const upload = await screen.findByRole('button', { name: 'Upload' });
  act(() => {
    upload.click();
    upload.click();
  });
  expect(done).toEqual(['Upload', 'Upload']);
});
