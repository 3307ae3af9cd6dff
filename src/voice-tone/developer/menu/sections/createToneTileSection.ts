/*
 * Builds debug buttons that put a made-up summary for today into the daily summary context and
 * then open the feed. Each button hands over a function instead of a summary, so its random parts
 * are drawn at the press. Loading flags and errors aren't touched here.
 */
import type { ContextType } from 'react';

import { navigate } from '#core/navigation';

import { serializeTimeWindow, type VbmDailySummary } from '../../../data/records';
import { createTimeWindowForToday, type DailySummaryDataContext } from '../../../data/summaries';
import { getAggregatedSessionsMock, getRandomSessions } from '../../mocks';
import type { DebugToolSection } from '../HelperButtonsList';

/** Buttons for states of home's tile, which last until the day's data changes. */
export function createToneTileSection({
  addData,
}: ContextType<typeof DailySummaryDataContext>): DebugToolSection {
  // The day is fixed when the section is built, not at each press.
  const today = serializeTimeWindow(createTimeWindowForToday());

  function button(name: string, title: string, createSummary: () => VbmDailySummary) {
    function onPress() {
      addData([today, createSummary()]);
      navigate('Feed');
    }
    return { type: 'ListItemButton', testID: `tone-tile-${name}-state`, title, onPress } as const;
  }

  // Passing undefined as the sessions asks for made-up figures, in which the given bins replace
  // the random ones. The bins are used as they stand: 1, 3, 96, 0, 0 puts 96 of 100 into the third
  // bin.
  const withBins = (...binMapping: number[]) => ({
    sessions: [],
    dailyAggregation: getAggregatedSessionsMock(undefined, { binMapping }),
  });

  return {
    title: 'Tone Tile Helpers',
    data: [
      button('empty', 'Set to Empty State', () => ({ sessions: [], dailyAggregation: {} })),
      button('neutral', 'Set to Neutral State', () => ({
        sessions: [],
        dailyAggregation: getAggregatedSessionsMock(undefined, {
          binMapping: [0, 0, 1, 0, 0],
          notableMoments: [],
        }),
      })),
      button('random', 'Set to Random PEBin State', () => ({
        sessions: getRandomSessions(),
        dailyAggregation: getAggregatedSessionsMock(),
      })),
      button('overflow-bar', 'Set to overflow bar State', () => withBins(1, 3, 96, 0, 0)),
      button('min-width-bar', 'Set to minwidth bar State', () => withBins(99, 1, 0, 0, 0)),
    ],
  };
}
