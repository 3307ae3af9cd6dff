import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { IcoInfoWhite } from '#ui/icons';
import { RivuzeText } from '#ui/text';

import { follow, letGo } from './swipe';
import { SwipeableRow } from './SwipeableRow';
import { SwipeableRowButton } from './SwipeableRowButton';
import { useSwipeableState } from './useSwipeableState';

const NOTHING = { buttonsWidth: 0, isAction: false };
const BUTTON = { buttonsWidth: 75, isAction: false };
const ACTION = { buttonsWidth: 0, isAction: true };

test.each([
  // A row follows no further than its buttons reach, and not at all without any.
  [-200, { left: NOTHING, right: BUTTON }, -75, { restsAt: -75 }],
  [-30, { left: NOTHING, right: BUTTON }, -30, { restsAt: 0 }],
  [90, { left: NOTHING, right: BUTTON }, 0, { restsAt: 0 }],
  [40, { left: BUTTON, right: BUTTON }, 40, { restsAt: 75 }],
  [130, { left: ACTION, right: NOTHING }, 130, { completes: 'left' }],
  [-130, { left: NOTHING, right: ACTION }, -130, { completes: 'right' }],
  [-100, { left: NOTHING, right: ACTION }, -100, { restsAt: 0 }],
])('a row dragged by %i ends where it should', (distance, ends, offset, outcome) => {
  expect(follow(distance, ends)).toBeCloseTo(offset);
  expect(letGo(follow(distance, ends), ends)).toEqual(outcome);
});

function swipe(text: string, distance: number) {
  const after = (share: number) => ({ clientX: 500 + distance * share, buttons: 1 });
  fireEvent.mouseDown(screen.getByText(text), after(0));
  for (const part of [0.1, 0.5, 1]) fireEvent.mouseMove(screen.getByText(text), after(part));
  fireEvent.mouseUp(screen.getByText(text), after(1));
}

test('one row is open at a time, and its button closes it first', async () => {
  const events: string[] = [];
  function Rows() {
    const { recenterAndSetActiveSwipeable } = useSwipeableState();
    return ['Milk', 'Eggs'].map((name) => (
      <SwipeableRow
        key={name}
        recenterAndSetActiveSwipeable={(row) => {
          if (!row) events.push('closed');
          recenterAndSetActiveSwipeable(row);
        }}
        rightButtons={[
          <SwipeableRowButton
            key="delete"
            text={`Delete ${name}`}
            icon={IcoInfoWhite}
            onPress={() => events.push(`deleted ${name}`)}
            recenterAndSetActiveSwipeable={(row) => {
              events.push('closed');
              recenterAndSetActiveSwipeable(row);
            }}
          />,
        ]}
      >
        <RivuzeText>{name}</RivuzeText>
      </SwipeableRow>
    ));
  }
  render(<Rows />);
  const buttons = () => screen.queryAllByRole('button').map(({ textContent }) => textContent);

  swipe('Milk', -90);
  await waitFor(() => expect(buttons()).toEqual(['Delete Milk']));
  swipe('Eggs', -90);
  await waitFor(() => expect(buttons()).toEqual(['Delete Eggs']));
  fireEvent.click(screen.getByRole('button'));
  expect(events).toEqual(['closed', 'deleted Eggs']);
  await waitFor(() => expect(buttons()).toEqual([]));
});

test('an action is done by the swipe itself, and wins over buttons', async () => {
  const onLeftActionComplete = vi.fn();
  render(
    <SwipeableRow
      recenterAndSetActiveSwipeable={() => {}}
      leftContent={<RivuzeText>Bought</RivuzeText>}
      leftButtons={[<RivuzeText key="button">Button</RivuzeText>]}
      onLeftActionComplete={onLeftActionComplete}
    >
      <RivuzeText>Milk</RivuzeText>
    </SwipeableRow>,
  );
  swipe('Milk', 160);
  await waitFor(() => expect(onLeftActionComplete).toHaveBeenCalledOnce());
  expect(screen.queryByText('Button')).toBeNull();
  expect(simulatedPhone.log.messages({ tag: 'SWIPEABLE_COMPONENT' })).toEqual([
    'Both left content and buttons are defined; buttons will be ignored',
  ]);
});
