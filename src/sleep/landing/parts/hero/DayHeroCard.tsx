import { StyleSheet, View } from 'react-native';

import { RivuzeContentProcessingFadeAnimation } from '#ui/layout';
import { RivuzeHeroCardLayout } from '#ui/numbers';
import { Announcement, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { SleepProcess } from '../../../pictures';
import { sleepLocalization } from '../../../strings';
import { describeDuration, HeroDuration } from './HeroFigure';
import { SleepScoreRing } from './SleepScoreRing';

interface DayHeroCardProps {
  uniqueTimeWindowIdentifier: string;
  score: number | null;
  timeAsleepMilliseconds: number | null;
  timeToFallAsleepMilliseconds: number | null;
  timeAwakeMilliseconds: number | null;
  /** The score isn't being worked out. Until then, a picture takes its place. */
  isHeroCircleProcessingCompleted: boolean;
  processingText: string;
  onPressScore: () => void;
  onPressTimeAsleep: () => void;
  onPressTimeToSleep: () => void;
  onPressTimeAwake: () => void;
}

/** Tells a screen reader what has come of a night that was being worked out. */
function NightAnnouncement(props: {
  isProcessing: boolean;
  timeAsleepMilliseconds: number | null;
}) {
  const { isProcessing, timeAsleepMilliseconds: timeAsleep } = props;
  if (!isProcessing && timeAsleep === null) return null;

  const title = sleepLocalization.getString('sleep_landing_hero_time_asleep');
  const text = isProcessing ? '' : `${title}, ${describeDuration(timeAsleep)}`;
  return <Announcement text={text} liveness="when changed" />;
}

export function DayHeroCard(props: DayHeroCardProps) {
  const heroCircleProcessingContent = () => (
    <View style={styles.processing}>
      <SleepProcess width="100%" height="100%" />
      <RivuzeText role="status" style={styles.processingText}>
        {props.processingText}
      </RivuzeText>
    </View>
  );

  return (
    <View testID="legacy-card">
      <NightAnnouncement
        key={props.uniqueTimeWindowIdentifier}
        isProcessing={!props.isHeroCircleProcessingCompleted}
        timeAsleepMilliseconds={props.timeAsleepMilliseconds}
      />
      <RivuzeHeroCardLayout
        leftContent={
          <RivuzeContentProcessingFadeAnimation
            destinationView={props.isHeroCircleProcessingCompleted ? 'default' : 'processing'}
            renderProcessingView={heroCircleProcessingContent}
            renderDefaultView={() => (
              <SleepScoreRing
                score={props.score}
                uniqueTimeWindowIdentifier={props.uniqueTimeWindowIdentifier}
                onPress={props.onPressScore}
              />
            )}
          />
        }
        rightContent={
          <>
            <HeroDuration
              name="time_asleep"
              milliseconds={props.timeAsleepMilliseconds}
              onPress={props.onPressTimeAsleep}
            />
            <HeroDuration
              name="time_to_fall_asleep"
              milliseconds={props.timeToFallAsleepMilliseconds}
              onPress={props.onPressTimeToSleep}
            />
            <HeroDuration
              name="time_awake"
              milliseconds={props.timeAwakeMilliseconds}
              onPress={props.onPressTimeAwake}
            />
          </>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  processing: { width: '100%', aspectRatio: 1 },
  processingText: {
    ...rivuzeFontsV2.tiny,
    position: 'absolute',
    right: 0,
    bottom: -(rivuzeSpacing.base + rivuzeSpacing.tiny),
    left: 0,
    textAlign: 'center',
    color: rivuzeColorsV2.core800,
  },
});
