import { render, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { BraskHeroScore } from './index';

test.each([
  [59, colors.desert500],
  [81, colors.brand400],
  [100, colors.brand500],
])('the ring around %i has the colour of what the score means', async (score, color) => {
  render(<BraskHeroScore score={score} width={100} scoreFontSize={30} />);
  await waitFor(() =>
    expect(screen.getByTestId('score-ring-strip').getAttribute('stroke')).toBe(color),
  );
});
