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

/** Draws it on a page, on the store that is there. What it opens shows only its name. */
export const show = (content: ReactNode) =>
  renderPages({ Page: { screen: () => content } }, 'Page', undefined, {
    keepsStore: true,
    otherPages: ['MyLabsWorkoutDetailPage', 'RiDezResultsPage'],
  });

/** Lets what is under way come to its end. */
export const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));
