/*
 * Serves a small contact survey as web pages: a choice of topic leads to a message form, and
 * sending that leads to a page of thanks. The only state is a count of the forms sent, from which
 * the session id in the last address is made.
 */
import { simulatedState } from '#simulator/state';

import type { Route, Service } from '../serving/Service';
import { redirect, webPage } from '../serving/webPage';

const HOST = 'survey.simulated.test';

/**
 * Counts forms for all visitors together, so session numbers run on from one to the next.
 */
const formsSent = simulatedState('cloud.survey.formsSent', () => 0);

/**
 * Both links lead to the same form, and neither the topic nor the id in the path is passed on.
 */
const askForTopic: Route = () =>
  webPage(
    'Contact us',
    `<p>What do you need help with?</p>
     <p><a href="/csad/contactus/message">My device</a></p>
     <p><a href="/csad/contactus/message">The app</a></p>`,
  );

/** The contact survey: a topic, a message, and thanks. The sessions are "survey-1", "survey-2" … */
export const survey = {
  host: HOST,
  settings: {
    surveyHost: HOST,
    surveyPhoneModelWarningId: 'phone-model',
    bedsideSetUpHelpAndroidId: 'bedside-set-up-android',
    bedsideSetUpHelpIosId: 'bedside-set-up-ios',
    bedsideWifiHelpAndroidId: 'bedside-wifi-android',
    bedsideWifiHelpIosId: 'bedside-wifi-ios',
    bedsideOfflineHelpAndroidId: 'bedside-offline-android',
    bedsideOfflineHelpIosId: 'bedside-offline-ios',
    sleepBandHelpAndroidId: 'sleep-band-android',
    sleepBandHelpIosId: 'sleep-band-ios',
    sleepBedsideHelpAndroidId: 'sleep-bedside-android',
    sleepBedsideHelpIosId: 'sleep-bedside-ios',
  },
  routes: {
    'GET /csad/workflow/:id': askForTopic,
    'GET /csad/action/start/:id': askForTopic,
    'GET /csad/contactus/message': () =>
      webPage(
        'Your message',
        `<form method="post" action="/csad/contactus/message">
           <label>What happened? <textarea name="message" rows="5"></textarea></label>
           <button>Send</button>
         </form>`,
      ),
    'POST /csad/contactus/message'() {
      // The count goes up before it is read, so the first form after a start from 0 gets
      // "survey-1". The text of the message isn't read.
      formsSent.update((count) => count + 1);
      return redirect(`/csad/contactus/thankyoufeedback?dtsSessionId=survey-${formsSent.get()}`);
    },
    'GET /csad/contactus/thankyoufeedback': () =>
      webPage('Thank you', '<p>We have your message, and will answer by e-mail.</p>'),
  },
} satisfies Service;
