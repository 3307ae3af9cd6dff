/*
 * Draws one download as a card whose left border has the colour of its status. A completed
 * download shows its size and time, and the others show the text for their status. The parts of
 * the artifact's filter follow in both cases.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { bytesToReadableUnit } from '../rows/bytesToReadableUnit';
import type { FetchResult } from './FetchResult';

/**
 * The text for `completed` is empty because the card shows measured values instead.
 */
const LOOKS = {
  init: { text: 'Idle', color: rivuzeColorsV2.core500 },
  downloading: { text: 'Downloading...', color: rivuzeColorsV2.ocean300 },
  completed: { text: '', color: rivuzeColorsV2.brand600 },
  error: { text: 'Error', color: rivuzeColorsV2.error },
};

export function ResultCard({ result }: { result: FetchResult }) {
  const { artifact, status, fileSize, time } = result;
  // A filter may lack either field, and the empty defaults let both be spread into the lines
  // below.
  const { version = [], build = [] } = artifact.filter;
  // Size and time are read only when completed, since a result made by `createFetchResult` has
  // zeros there. A time of 450.4 becomes "450 ms".
  const lines =
    status === 'completed'
      ? [bytesToReadableUnit(fileSize), `${Math.round(time)} ms`]
      : [LOOKS[status].text];

  return (
    <View style={[styles.card, { borderLeftColor: LOOKS[status].color }]}>
      <RivuzeText style={styles.title}>{artifact.key}</RivuzeText>
      {[...lines, ...version, ...build, artifact.fileExtension].filter(Boolean).map((line) => (
        <RivuzeText key={line}>{line}</RivuzeText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: rivuzeSpacing.small,
    borderLeftWidth: rivuzeSpacing.small,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.core100,
  },
  title: rivuzeFontsV2.h5,
});
