import { useEffect } from 'react';

import { navigate, usePageHandle, type PageHandle } from '#core/navigation';
import { getState } from '#core/store';
import { createLogger } from '#platform/utilities';

import type { EnrollmentOrigin } from '../../store';

const log = createLogger('EnrollmentOriginMapping');

const ROUTES = {
  Feed: 'FeedPageRoute',
  Insights: 'FeedPageRoute',
  LiveMode: 'Live',
  Settings: 'Settings',
  Lab: 'Lab',
  Hub: 'HubPageRoute',
} as const satisfies Record<EnrollmentOrigin, string>;

function mapEnrollmentOrigin() {
  const origin = getState().verrinDomain?.enrollment.enrollmentOrigin ?? null;
  log.info(`Enrollment origin before mapping it to final route: ${origin}`);
  if (origin) return ROUTES[origin];
  log.warn('Encountered null enrollment origin, navigating to navigator root');
  return ROUTES.Feed;
}

let enrollmentPage: PageHandle | null = null;

/** Registers the page that contains the enrollment's own pages. Only one is open at a time. */
export function useEnrollmentPage(): void {
  const page = usePageHandle();

  useEffect(() => {
    enrollmentPage = page;
    return () => {
      enrollmentPage = null;
    };
  }, [page]);
}

/** Leaves the enrollment, and returns to where it was opened. */
export function navigateToEnrollmentOrigin(): void {
  // The page stays open beneath others that are opened elsewhere.
  enrollmentPage?.goBack();
  navigate(mapEnrollmentOrigin());
}
