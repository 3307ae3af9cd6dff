import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import * as v from 'valibot';
import { beforeEach, expect, test } from 'vitest';

import { mediaAddresses } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { InsightWidgetSchema } from '../../domain/InsightWidget';
import { attributesOf, messageWidget } from '../../insights.fixtures';
import { MetricChange } from '../../parts/metricParts';
import { InsightsFeedCard } from './InsightsFeedCard';

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

const cardOf = (sent: object) => <InsightsFeedCard {...v.parse(InsightWidgetSchema, sent)} />;

test.each([
  [
    { displayText: 'More', navigateToPage: 'Night', navigateOptions: { day: 3 } },
    { name: 'Night', params: { day: 3 } },
  ],
  [undefined, { name: 'Feed' }],
])('a press is reported, and with the action %j leads to %j', async (onCardPressAction, page) => {
  const card = cardOf(messageWidget('Steady', { onCardPressAction }));
  const { pageInFront } = await renderPages({ Feed: { screen: () => card } }, 'Feed', undefined, {
    otherPages: ['Night'],
  });
  fireEvent.click(screen.getByText('Steady'));

  await waitFor(() =>
    expect(attributesOf('insight_clicked')).toMatchObject([{ insightId: 'Steady' }]),
  );
  expect(pageInFront()).toMatchObject(page);
});

test('a card is reported once for each load, however often it scrolls back in', async () => {
  const card = cardOf(messageWidget('Steady'));
  render(card).unmount();
  render(card);
  render(cardOf(messageWidget('Steady')));
  await waitFor(() => expect(attributesOf('insight_rendered')).toHaveLength(2));
});

test('a template of a later build is reported, and draws nothing', async () => {
  const { container } = render(cardOf({ template: { type: 'FOUR_METRICS_V9' } }));
  await waitFor(() => expect(attributesOf('insight_rendered')).toHaveLength(1));
  expect(container.innerHTML).toBe('');
});

test.each(['missing', 'broken'])(
  'a picture that is %s is logged, and the card stays',
  async (name) => {
    render(cardOf(messageWidget('Steady', { iconUri: mediaAddresses.picture(name) })));
    await waitFor(() =>
      expect(simulatedPhone.log.messages({ level: 'error' }).join()).toContain(
        'Failed to render SVG with error: ',
      ),
    );
    expect(screen.getByText('Steady')).toBeDefined();
  },
);

test.each([
  [['0'], 'Same as before'],
  [['0', '0'], 'Same as before'],
  [['7'], '7'],
  [['1', '0'], '1 0'],
])('a change of %j reads "%s"', (values, text) => {
  const change = values.map((value) => ({ value }));
  const { container } = render(<MetricChange imageUri="" change={change} size="medium" />);
  expect(container.textContent).toBe(text);
});
