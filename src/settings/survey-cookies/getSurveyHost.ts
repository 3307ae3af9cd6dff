import { buildSettings } from '#platform/utilities';

/** The host of the contact surveys, and the domain of their cookies. */
export function getSurveyHost(): string {
  return buildSettings.get('surveyHost');
}
