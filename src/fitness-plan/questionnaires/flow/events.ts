import { createEventLogger, type AnalyticsAttributes } from '#platform/analytics';

const logEvent = createEventLogger();

/**
 * Creates a function that sends an event. Steps count from 1. The domain is the one that has made
 * the questionnaire.
 */
const createEmitter =
  (name: string, attributes: AnalyticsAttributes) => (step: number, domainName: string) =>
    void logEvent({
      name,
      attributes: {
        objectName: `WOB_QUESTIONNAIRE_STEP_${step}`,
        contentType: 'QUESTIONNAIRE',
        domainName: domainName.toUpperCase(),
        ...attributes,
      },
    });

const tapOn = (objectValue: string, attributes: AnalyticsAttributes = {}) =>
  createEmitter('INTERACTION', {
    objectType: 'BUTTON',
    objectValue,
    eventAction: 'TAP',
    ...attributes,
  });

const SECOND_IN_FOOTER = {
  horizontalContainerName: 'questionnaire-footer',
  horizontalPosition: '2',
  totalHorizontalPositions: '2',
};

export const emitStartQuestionEvent = createEmitter('IMPRESSION', {
  objectType: 'MODAL',
  objectValue: 'START',
});
export const emitCloseButtonTapEvent = tapOn('CLOSE');
export const emitContinueButtonTapEvent = tapOn('CONTINUE', SECOND_IN_FOOTER);
export const emitFinishButtonTapEvent = tapOn('FINISH', SECOND_IN_FOOTER);
