import type { Fault, Hand, Visit, VisitedPhone } from '#simulator/native-shell';
import { greetingOf } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import * as flows from './flows.mts';
import { pageParameters } from './pageParameters.mts';

/** What a page says in the place of one that has thrown an error. */
const FAILED = "This page couldn't be shown";
/** The tab bar's own page, which draws what the page around it hands down. */
const PART_OF_ANOTHER = 'HomeTabBarNavigatorFeed';

const onHome = { phone: { paired: true }, prepare: () => void simulatedPhone.devices.add() };

function examineText(text: string, hasParameters = true): Fault[] {
  const faults = [
    text === '' && 'It stays empty.',
    text.includes(FAILED) &&
      `It fails${hasParameters ? '' : ' without parameters'}: the error stands above.`,
  ];
  return faults.flatMap((fault) => (fault ? { fault, components: [] } : []));
}

async function examinePage(name: string, hand: Hand, phone: VisitedPhone) {
  const { opener, examine, takeFaults, tell } = phone;
  takeFaults();
  opener.open(name, pageParameters[name]);
  await hand.rest();
  await examine();
  const text = hand.read();
  opener.close();
  tell(name, [...takeFaults(), ...examineText(text, name in pageParameters)]);
}

/** Tells the name of each page that can be opened from home. */
export const listPages: Visit = {
  ...onHome,
  async walk(hand, { opener, tell }) {
    await hand.see(greetingOf('Maya'));
    const passed = Object.values(flows).flatMap(({ pages }) => pages);
    const names = opener.listPages().filter((name) => !passed.includes(name));
    for (const name of names) if (name !== PART_OF_ANOTHER) tell(name);
  },
};

/** It ends early where a page has signed the person out, or left the application without its pages. */
export const openPages: Visit = {
  ...onHome,
  async walk(hand, phone) {
    await hand.see(greetingOf('Maya'));
    for (const name of phone.subjects) {
      if (!phone.opener.listPages().includes(name)) return;
      await examinePage(name, hand, phone);
    }
  },
};
