// The links from home and the hub to the tone pages.

import { navigate } from '#core/navigation';
import { dispatch, getState } from '#core/store';

import { vbmLatencyMetricsRecorder } from '../features';
import { verrinDomainActionCreators } from '../store';

const { clearLatencyStartEvent, startLatencyTimer } = vbmLatencyMetricsRecorder;

const PAGES = ['SummaryPage', 'ReEnrollmentPage'] as const;

/** Starts the timer of a page, which stops it when it has opened. */
function startTimer(from: 'feed' | 'hub', to: (typeof PAGES)[number]) {
  // An earlier press may have left a timer running.
  for (const page of PAGES) {
    clearLatencyStartEvent(`feedCardTo${page}`);
    clearLatencyStartEvent(`hubCardTo${page}`);
  }
  startLatencyTimer(`${from}CardTo${to}`);
}

function enterTone(from: 'feed' | 'hub') {
  const { enrollment, sessionHistoryState: history } = getState().verrinDomain ?? {};
  const enrollmentStatus = enrollment?.enrollmentStatus ?? false;
  const hasVbmSessions = history?.hasHistoricalData ?? false;
  dispatch(verrinDomainActionCreators.setEnrollmentOrigin(from === 'feed' ? 'Feed' : 'Hub'));

  if (!enrollmentStatus && hasVbmSessions) {
    startTimer(from, 'ReEnrollmentPage');
    navigate('VBMReEnrollmentPage', { enrollmentStatus, hasVbmSessions });
    return;
  }
  startTimer(from, 'SummaryPage');
  navigate('VBMLandingPage', { dayToPreload: history?.latestVbmSessionDate ?? null });
}

export const onToneIngressFromFeed = (): void => enterTone('feed');
export const onToneIngressFromHub = (): void => enterTone('hub');

const TILE_TIMERS = [
  'homePageToDomainPageLoad',
  'homePageToDomainPageLoadForegroundOnly',
  'homePageToDomainPageLoadedWithData',
  'homePageToDomainPageLoadedWithDataForegroundOnly',
];

export function onToneIngressFromTile(): void {
  for (const timer of TILE_TIMERS) startLatencyTimer(timer);
  dispatch(verrinDomainActionCreators.setEnrollmentOrigin(null));
  navigate('VBMLandingPage');
}
