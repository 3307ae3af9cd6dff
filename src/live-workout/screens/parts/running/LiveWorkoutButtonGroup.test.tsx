import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';

import { LiveWorkoutButtonGroup } from './LiveWorkoutButtonGroup';

function Workout() {
  const [isActive, setIsActive] = useState(true);
  return (
    <LiveWorkoutButtonGroup
      isActive={isActive}
      onPausePress={() => setIsActive(false)}
      onPlayPress={() => setIsActive(true)}
      onStopPress={() => {}}
    />
  );
}

test("pausing and going on leave the focus where it is, on the workout's buttons", () => {
  render(<Workout />);
  screen.getByRole('button', { name: 'Pause' }).focus();

  for (const [name, next] of [
    ['Pause', 'Resume'],
    ['Resume', 'Pause'],
  ] as const) {
    fireEvent.click(screen.getByRole('button', { name }));
    expect(document.activeElement).toBe(screen.getByRole('button', { name: next }));
  }
});
