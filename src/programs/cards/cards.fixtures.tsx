import { act } from '@testing-library/react';
import type { ReactNode } from 'react';

import type { ContentCardData } from '#programs/base';
import { renderPages } from '#simulator/testing';

export const createCard = (more?: Partial<ContentCardData>): ContentCardData => ({
  contentId: 'workout-disco-beginner',
  revisionId: '3',
  contentType: 'WORKOUT',
  domainId: 'ACTIVITY',
  title: 'Disco',
  subTitle: ['Beginner'],
  duration: { value: 25, unit: 'MINUTE', description: '25 minutes' },
  ...more,
});

/** Draws content on a page, with the present store. Pages that it opens show only their names. */
export const show = (content: ReactNode) =>
  renderPages({ Page: { screen: () => content } }, 'Page', undefined, {
    keepsStore: true,
    otherPages: ['MyLabsWorkoutDetailPage', 'RiDezResultsPage'],
  });

/** Waits until running work has ended. */
export const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));
