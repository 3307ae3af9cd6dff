import { StyleSheet, View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 } from '#ui/tokens';

import { BraskNextUpWidget } from '../pages/landing/BraskNextUpWidget';
import { EmptyNextUpWidget } from '../pages/landing/EmptyNextUpWidget';
import { StretchPicture } from '../views/explanations';
import { BraskHeroScore, BraskScoreRangesEducation } from '../views/scores';
import { FULL_CORRECTIVE_EXERCISES_MOCK, SESSION_DATA_RESULTS_MOCK } from './mockData';

/** Shows the parts of the pages, without any service. */
export default function BraskUxWipPage() {
  const { width } = useSafeWindowDimensions();

  return (
    <RivuzeDeveloperPage title="Movement - UX WIP">
      {SESSION_DATA_RESULTS_MOCK.map(({ id, dayString, sessionSummary }) => (
        <View key={id}>
          <RivuzeText>{`An assessment of ${dayString}`}</RivuzeText>
          <BraskHeroScore
            score={sessionSummary.totalScore}
            width={SCORE_WIDTH}
            scoreFontSize={40}
          />
        </View>
      ))}
      <BraskNextUpWidget
        windowWidth={width}
        set={FULL_CORRECTIVE_EXERCISES_MOCK}
        renderMediaPlayer={(size) => (
          <View style={[size, styles.film]}>
            <StretchPicture />
          </View>
        )}
      />
      <EmptyNextUpWidget />
      <BraskScoreRangesEducation />
    </RivuzeDeveloperPage>
  );
}

const SCORE_WIDTH = 148;

const styles = StyleSheet.create({
  film: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: rivuzeColorsV2.core300,
  },
});
