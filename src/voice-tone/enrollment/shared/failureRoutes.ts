import { createLogger } from '#platform/utilities';

const log = createLogger('EnrollmentErrorHandling');

export type EnrollmentFailureStep =
  /** The first of these means that the band didn't begin to listen. */
  'Starting' | 'Processing' | 'Validating' | 'Storing' | 'AppBackgrounded';

type ErrorPage = 'EnrollmentGenericError' | 'CombinedUtteranceError';

const createRouting = (routes: Partial<Record<EnrollmentFailureStep, ErrorPage>>) =>
  function getNextRoute(step: EnrollmentFailureStep): ErrorPage {
    const route = routes[step] ?? 'EnrollmentGenericError';
    log.info(`Routing ${step} step to ${route} page...`);
    return route;
  };

/** The page that follows a failure after the first prompt. */
export const getNextRouteFromFailureStep = createRouting({
  Validating: 'CombinedUtteranceError',
  AppBackgrounded: 'CombinedUtteranceError',
});

/** The page that follows a failure before the first prompt. */
export const getNextRouteFromFailureStepInCreateVoiceProfile = createRouting({
  Validating: 'CombinedUtteranceError',
});
