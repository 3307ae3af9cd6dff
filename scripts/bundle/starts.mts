/*
 * Defines two visits that only wait for a text, the second on a paired phone.
 */
import type { Visit } from '#simulator/native-shell';
import { greetingOf } from '#simulator/people';

export const firstPage: Visit = {
  walk: (hand) => hand.see('Get to know your health'),
};

export const pairedHome: Visit = {
  phone: { paired: true },
  walk: (hand) => hand.see(greetingOf('Maya')),
};
