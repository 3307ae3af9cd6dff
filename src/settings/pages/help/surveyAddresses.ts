import { isAndroid } from '#native';
import { getSurveyHost } from '#settings/survey-cookies';

export function getDefaultSurveyUrl(): string {
  return `https://${getSurveyHost()}/csad/workflow/${isAndroid() ? 'ec02f7a1' : '60c0516f'}`;
}

/**
 * Whether this is the survey's own thank-you page, as the help articles also link to other
 * websites.
 */
export function isThankYouPage(url: string): boolean {
  const [address = ''] = url.split(/[?#]/);
  return address.startsWith(`https://${getSurveyHost()}/`) && address.includes('thankyou');
}

/** Reads the id of the survey's session, to which the logs belong. */
export function readSessionId(url: string): string | undefined {
  const beginning = `https://${getSurveyHost()}/csad/contactus/thankyoufeedback?dtsSessionId=`;
  if (!url.startsWith(beginning)) return undefined;

  const [value = ''] = url.slice(beginning.length).split(/[&#]/);
  try {
    return decodeURIComponent(value.replaceAll('+', ' ')) || undefined;
  } catch {
    // An address with invalid escapes has no id, but the logs are still uploaded.
    return undefined;
  }
}
