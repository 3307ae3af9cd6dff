/*
 * Shows the band's status strip and the end-of-service message, each at full width; the message is
 * made with createElement because its component is held in a field of SunsetMessage.
 */
import { createElement } from 'react';

import { RivuzeAccessoryStatusBar, SunsetMessage } from '#home/page';

import { Example, Section } from '../parts';

export default function HomeHeader() {
  return (
    <>
      <Section title="The band's strip" note="It runs during a sync, and until the band is known.">
        <Example fullWidth>
          <RivuzeAccessoryStatusBar />
        </Example>
      </Section>
      <Section title="The end of service" note="For the top of the feed.">
        <Example fullWidth>{createElement(SunsetMessage.component)}</Example>
      </Section>
    </>
  );
}
