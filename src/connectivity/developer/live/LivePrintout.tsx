/*
 * Shows the latest printout of a live band as scrolling, selectable text, with a line below it for
 * the stream's last stop event. That line is mounted only while the band's status is Connected.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import type { Logger } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeFontsV2 } from '#ui/tokens';

import { Scroller } from '../parts/PlainPage';
import type { LiveBand } from './useLiveBand';

function StopEventLine({ categories, log }: { categories?: string; log: Logger }) {
  const text = categories ?? 'state.stopLiveFitnessData is null';
  // Without a dependency list this runs after each render, so the same text is logged again when a
  // new printout renders the page anew.
  useEffect(() => log.info(`StopLiveFitnessDataCategories: ${text}`));

  return <RivuzeText style={rivuzeFontsV2.small}>Stop Live Fitness Data Event: {text}</RivuzeText>;
}

export function LivePrintout({ band, log }: { band: LiveBand; log: Logger }) {
  return (
    <>
      <Scroller>
        <RivuzeText selectable style={styles.printout} testID="live-printout">
          {band.printout}
        </RivuzeText>
      </Scroller>
      {band.accessoryStatus === 'Connected' && (
        <StopEventLine categories={band.stopLiveFitnessData} log={log} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  printout: { ...rivuzeFontsV2.tiny, fontFamily: fontsV2.orlenMono.regular },
});
