/*
 * Presses a button in the moment its text changes, when React may still owe the effects of a slow
 * draw, and expects the press to do what the new text says.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import { expect, test } from 'vitest';

test('who presses a button as soon as it has changed does what it now says', async () => {
  const done: string[] = [];
  let change = () => {};
  function Button() {
    const [name, setName] = useState('Stop');
    change = () => setName('Upload');
    // A draw that takes longer than React's share of the time puts off its effects.
    const end = performance.now() + 20;
    while (performance.now() < end);
    return (
      <Pressable role="button" disabled={name === 'Stop'} onPress={() => done.push(name)}>
        <Text>{name}</Text>
      </Pressable>
    );
  }
  render(<Button />);

  // Observes before the change, and resolves in a microtask after it, ahead of any new task.
  const changed = new Promise<void>((resolve) => {
    new MutationObserver(() => resolve()).observe(document.body, {
      characterData: true,
      childList: true,
      subtree: true,
    });
  });
  change();
  await changed;
  fireEvent.click(screen.getByRole('button', { name: 'Upload' }));
  // The button is disabled while it says "Stop", so a press that met its old state would leave
  // this empty.
  expect(done).toEqual(['Upload']);
});
