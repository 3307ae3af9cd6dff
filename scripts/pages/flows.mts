/*
 * Describes walks through the simulated application to pages that can't simply be opened by name.
 * Each flow gives the phone's starting state, prepares data where it needs some, and then presses
 * its way along. `examinePages` takes every export of this module as a flow and runs it by its
 * export's name, so helpers and constants must stay unexported. The `pages` are what its report
 * names and counts, so they have to follow the walk when it changes.
 */
import { simulatedHealthData } from '#simulator/cloud';
import type { Hand, Visit, VisitedPhone } from '#simulator/native-shell';
import { greetingOf } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

/**
 * The storage key, the stored value and the health data all have to name the same person.
 */
const PERSON = 'person-maya';
const WIFI = 'Lindqvist';

/**
 * A walk to pages that show a running process or another page's data. Only touches lead to them.
 */
export interface Flow extends Visit {
  /** All pages on the walk, in order. */
  pages: readonly string[];
}

/** Opens the page on which the walk begins, from home. */
async function openFromHome(hand: Hand, { opener }: VisitedPhone, page: string, params?: object) {
  // The greeting shows that home has appeared. Only then is the page opened on top of it.
  await hand.see(greetingOf('Maya'));
  opener.open(page, params);
}

export const bedsideSetUp: Flow = {
  pages: [
    'NocturoBTConnectionPage',
    'NocturoNetworkListPage',
    'NocturoWifiLoginPage',
    'NocturoWifiConnectionPage',
    'NocturoWifiConnectionErrorPage',
    'NocturoWakeUpTimePage',
    'NocturoFirstAlarmPage',
  ],
  phone: { onboardingAt: 'device-selection' },
  // A new iPhone would ask on the way.
  prepare: () => simulatedPhone.permissions.set('bluetooth', 'granted'),
  // Looks for a title or text between presses, so that a button such as "Next", which several
  // steps have, is pressed on the right one.
  async walk(hand) {
    await hand.press('I understand');
    await hand.press(/^Orvel Solvy/);
    await hand.press('Left');
    for (const title of ['beside your bed', 'Keep it close', 'toward you', 'Plug it in']) {
      await hand.see(new RegExp(title));
      await hand.press('Next');
    }
    await hand.see('Connect your device');
    await hand.press(WIFI);
    // The wrong password is part of the walk: it leads to the error page, and "Try again" leads
    // back to the login.
    await hand.fill('Password', 'not the password');
    await hand.press('Connect');
    await hand.see('Joining your Wi-Fi');
    await hand.press('Try again');
    // Asks the simulated phone for the password, so the walk needs no copy that could differ.
    await hand.fill('Password', simulatedPhone.wifiNetworks.passwordOf(WIFI) ?? '');
    await hand.press('Connect');
    await hand.see('When do you get up?');
    await hand.press('Next');
    await hand.see('Your first alarm');
  },
};

export const menuEditing: Flow = {
  pages: ['EditMenuPage'],
  phone: { paired: true },
  // The preferences are put in storage before the walk, as text in JSON.
  prepare() {
    const value = { EatingStyle: 'VEGAN', MealTypes: ['DINNER'] };
    simulatedPhone.storage.set(
      `onlyCopy:account.MAYA:${PERSON}:nutritionPreferences`,
      JSON.stringify({ personId: PERSON, value }),
    );
  },
  async walk(hand, phone) {
    await openFromHome(hand, phone, 'MealPlanPage');
    await hand.press('Edit menu');
    await hand.see('Edit menu');
  },
};

export const conversationDetails: Flow = {
  pages: ['VBMConversationDetailsPage'],
  phone: { paired: true },
  // Voice is enrolled and a day of data added beforehand, because the walk itself only opens the
  // landing page and presses an entry.
  prepare() {
    simulatedPhone.voice.enrol({ isAllDay: true });
    simulatedHealthData.addToneDay(PERSON, '2025-06-13', { count: 1, sessionSubtype: 'VbmLive' });
  },
  async walk(hand, phone) {
    await openFromHome(hand, phone, 'VBMLandingPage');
    await hand.press(/Recorded on your phone/);
  },
};

export const programWorkout: Flow = {
  pages: ['MyLabsWorkoutInProgressPage'],
  phone: { paired: true },
  async walk(hand, phone) {
    // The params choose the workout whose title the last step expects.
    await openFromHome(hand, phone, 'MyLabsWorkoutDetailPage', {
      contentId: 'workout-disco-beginner',
    });
    await hand.press('Get started');
    await hand.see('Disco: first steps');
  },
};
