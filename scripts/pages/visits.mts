import type { Fault, Hand, Visit, VisitedPhone } from '#simulator/native-shell';
import { greetingOf } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import * as flows from './flows.mts';
import { pageParameters } from './pageParameters.mts';

/** The text of a page that replaces one that has thrown an error. */
const FAILED = "This page couldn't be shown";
/** The tab bar's own page, which needs data from the page around it. */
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

/** Reports the name of each page that can be opened from home. */
export const listPages: Visit = {
  ...onHome,
  async walk(hand, { opener, tell }) {
    await hand.see(greetingOf('Maya'));
    const passed = Object.values(flows).flatMap(({ pages }) => pages);
    const names = opener.listPages().filter((name) => !passed.includes(name));
    for (const name of names) if (name !== PART_OF_ANOTHER) tell(name);
  },
};

/**
 * Opens the pages one by one. It ends early if a page has signed the person out, or left the
 * application without its pages.
 */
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
