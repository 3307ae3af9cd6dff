/*
 * Lets two kinds of wait time out and compares the page in their errors with one outline, which
 * leaves out hidden elements, styling attributes and boxes that have no other attributes.
 */
import { stripVTControlCharacters } from 'node:util';

import { render, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

const PAGE = `<body>
  <h1>
    Walks
  </h1>
  <button
    aria-label="Share"
  />
</body>`;

test.each([
  ['a query', () => screen.findByText('Runs', {}, { timeout: 10 })],
  ['`waitFor`', () => waitFor(() => expect(1).toBe(2), { timeout: 10 })],
])('%s that fails shows what a person would see of the page', async (_, fail) => {
  render(
    <div className="page">
      <div style={{ color: 'red' }}>
        <h1>Walks</h1>
      </div>
      <p style={{ display: 'none' }}>The page below</p>
      <button type="button" aria-label="Share">
        <svg aria-hidden="true" />
      </button>
    </div>,
  );
  const failure: unknown = await fail().catch((error: unknown) => error);
  const message = failure instanceof Error ? failure.message : '';
  // Drops the query's own message before the first blank line. Exactly one part may follow, so a
  // page printed twice would fail.
  expect(stripVTControlCharacters(message).split('\n\n').slice(1)).toEqual([PAGE]);
});
