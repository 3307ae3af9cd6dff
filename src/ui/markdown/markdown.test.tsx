import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { DetailsMarkdown, TagItem, TagList } from '.';

const TEXT = `# What you *need*

A **mat** & [water](https://example.com), <b>no</b> shoes.

5. Warm up
6. Train
   - slowly

<script>alert(1)</script>
`;

test('markdown shows headings, lists and emphasis; links and HTML are plain text', () => {
  render(<DetailsMarkdown>{TEXT}</DetailsMarkdown>);

  expect(screen.getByRole('heading', { level: 1 }).textContent).toBe('What you need');
  screen.getByText((_, element) => element?.textContent === 'A mat & water, <b>no</b> shoes.');
  const items = screen.getAllByRole('listitem').map(({ textContent }) => textContent);
  expect(items).toEqual(['1Warm up', '2Trainslowly', 'slowly']);
  screen.getByText('<script>alert(1)</script>');
  expect(screen.queryByRole('link')).toBeNull();
});

test('a tag that can be pressed shows its text, any other its title', () => {
  const onPress = vi.fn();
  render(
    <>
      <TagItem title="New" text="unseen" status="New" />
      <TagList title="Focus" tags={['Legs', 'Core']} tagOnPress={onPress} />
    </>,
  );

  fireEvent.click(screen.getByRole('button', { name: 'Core' }));
  expect(onPress.mock.calls).toEqual([['Core']]);
  expect(screen.getByText('New')).toBeTruthy();
  expect(screen.queryByText('unseen')).toBeNull();
});
