import { isAndroid } from '#native';
import { getSurveyHost } from '#settings/survey-cookies';

export function getDefaultSurveyUrl(): string {
  return `https://${getSurveyHost()}/csad/workflow/${isAndroid() ? 'ec02f7a1' : '60c0516f'}`;
}

/** Only the survey's own: the help articles lead to other people's pages too. */
export function isThankYouPage(url: string): boolean {
  const [address = ''] = url.split(/[?#]/);
  return address.startsWith(`https://${getSurveyHost()}/`) && address.includes('thankyou');
}

/** Which of the survey's sessions the logs belong to. */
export function readSessionId(url: string): string | undefined {
  const beginning = `https://${getSurveyHost()}/csad/contactus/thankyoufeedback?dtsSessionId=`;
  if (!url.startsWith(beginning)) return undefined;

  const [value = ''] = url.slice(beginning.length).split(/[&#]/);
  try {
    return decodeURIComponent(value.replaceAll('+', ' ')) || undefined;
  } catch {
    // A broken escape costs the id, not the upload.
    return undefined;
  }
}
