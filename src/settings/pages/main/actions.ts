import { Alert } from 'react-native';

import { navigate } from '#core/navigation';
import { openFeedbackForm } from '#feedback/form';
import { openStore } from '#feedback/review';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { recordError } from '#platform/metrics';
import { describeError, isDebugBuild, isStoreBuild } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { helpArticleAddress } from '../helpArticleAddress';
import { log } from './log';
import { getString } from './strings';

function reportFailure(name: string, error: unknown, text: string) {
  recordError(name, error);
  log.error(`${name}: ${describeError(error)}`);
  toastApi.showToast({ toastCategory: 'settings', toastID: name, toastType: 'error', text });
}

/** Opens the store, where only its own builds can be rated. */
export function rateThisApp(): void {
  sendAppDomainLogEvent('settings_rate_app_click');
  if (!isStoreBuild()) return void openFeedbackForm();

  openStore().catch((error: unknown) =>
    reportFailure('open_rate_this_app_link_failure', error, getString('rate_this_app_link_error')),
  );
}

export function sendFeedback(): void {
  if (!isDebugBuild()) return void openFeedbackForm();

  Alert.alert(getString('feedback_warning_title'), getString('feedback_warning_text'), [
    { text: getString('feedback_warning_ok'), onPress: () => void openFeedbackForm() },
    { text: getString('feedback_warning_cancel'), style: 'cancel' },
  ]);
}

function openSupportPage(article: string, metricName: string) {
  navigate('RivuzeCorvaneCSWebView', {
    title: getString('settings_orvel_support'),
    uri: helpArticleAddress(article),
    metricName,
  });
}

export function openSupportQuestions(): void {
  sendAppDomainLogEvent('settings_orvel_faq_click');
  openSupportPage('frequently-asked-questions', 'CalimoFaq');
}

/**
 * Opens the hints if a link has asked for them. A link's parameter arrives as text. It's cleared
 * first, while the settings are still in front.
 */
export function checkAndDisplayOrvelHintsWebview(wish: boolean | string | null | undefined): void {
  if (String(wish) !== 'true') return;

  sendAppDomainLogEvent('settings_orvel_hints_displayed');
  navigate('SettingsPage', { displayOrvelHintsPage: null });
  openSupportPage('hints', 'OrvelHintsPage');
}
