import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { createAnalyticsPixel } from '#platform/analytics';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeBulletPointList } from '#ui/lists';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { startAngleStreaming } from './angleStreaming';
import { HelpButton } from './HelpButton';
import { isPitchWithinThreshold } from './isPitchWithinThreshold';
import { PhoneLevel } from './PhoneLevel';
import { ScrimDark } from './pictures';
import { getString } from './strings';
import { usePhoneStand } from './usePhoneStand';

/** How long the phone has to stand still before it counts as level. */
const STEADY_MS = 3000;
const CHECKMARK_MS = 2000;

const TrackingPixel = createAnalyticsPixel();

interface Band {
  /** The smallest allowed angle in degrees, without a sign. The next prop is the largest. */
  minimumAngle: number;
  maximumAngle: number;
}

interface DevicePositioningProps extends Band {
  /** Called when the phone has been level for a while. */
  onAlignmentComplete: () => void;
  /** Called instead, if the person continues with the phone as it is. */
  onSkip: () => void;
}

type Advice = 'toward' | 'away' | 'keep';

function adviseOn(pitch: number, { minimumAngle, maximumAngle }: Band): Advice {
  if (isPitchWithinThreshold(pitch, minimumAngle, maximumAngle)) return 'keep';
  return pitch < -maximumAngle ? 'toward' : 'away';
}

interface LiveLevelProps extends Band {
  isAligned: boolean;
  onAdvice: (advice: Advice) => void;
}

/** The level itself. Only this part is redrawn with each reading. */
function LiveLevel({ onAdvice, isAligned, ...band }: LiveLevelProps) {
  const [pitch, setPitch] = useState<number>();
  const hear = useEffectEvent((next: number) => {
    setPitch(next);
    onAdvice(adviseOn(next, band));
  });
  useEffect(() => startAngleStreaming((next) => hear(next)), []);

  return <PhoneLevel {...band} pitch={pitch} isAligned={isAligned} />;
}

/** Covers the camera's picture until the phone leans as it should. */
export function DevicePositioning({
  onAlignmentComplete,
  onSkip,
  ...band
}: DevicePositioningProps) {
  const [advice, setAdvice] = useState<Advice>();
  const [stage, setStage] = useState<'levelling' | 'aligned' | 'skipping'>('levelling');
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  const { isOnItsSide } = usePhoneStand(stage !== 'skipping');

  const complete = useEffectEvent(() => onAlignmentComplete());
  // While the help is open the phone is probably held in a hand, so it isn't steady even if it's
  // level.
  const isSteady = advice === 'keep' && !isHelpOpen;

  useEffect(() => {
    if (!isSteady || stage === 'skipping') return undefined;
    const timer =
      stage === 'levelling'
        ? setTimeout(() => setStage('aligned'), STEADY_MS)
        : setTimeout(() => complete(), CHECKMARK_MS);
    return () => clearTimeout(timer);
  }, [isSteady, stage]);

  function follow(next: Advice) {
    setAdvice(next);
    if (next !== 'keep') setStage('levelling');
  }

  function skip() {
    setIsHelpOpen(false);
    setStage('skipping');
  }

  const shown = isOnItsSide && advice !== 'keep' ? 'upright' : advice;

  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={StyleSheet.absoluteFill} pointerEvents="none">
        <ScrimDark width="100%" height="100%" preserveAspectRatio="none" />
      </View>
      {stage === 'skipping' ? (
        <SkipScreen onDone={onSkip} />
      ) : (
        <>
          <TrackingPixel trackName="device_positioning" />
          <LiveLevel {...band} isAligned={stage === 'aligned'} onAdvice={follow} />
          <Statement text={shown && stage === 'levelling' ? getString(`alignment_${shown}`) : ''}>
            {stage === 'levelling' && <HelpButton onPress={() => setIsHelpOpen(true)} />}
          </Statement>
        </>
      )}
      <HelpSheet isOpen={isHelpOpen} onClose={() => setIsHelpOpen(false)} onSkip={skip} />
    </View>
  );
}

/** A text above the level, with buttons at the bottom. */
function Statement({ text, children }: { text: string; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={[StyleSheet.absoluteFill, styles.column]} pointerEvents="box-none">
      <LiveRegion role="status" style={styles.statement} pointerEvents="none">
        <RivuzeText style={styles.text}>{text}</RivuzeText>
      </LiveRegion>
      <View style={[styles.actions, { marginBottom: bottom }]} pointerEvents="box-none">
        {children}
      </View>
    </View>
  );
}

function SkipScreen({ onDone }: { onDone: () => void }) {
  return (
    <Statement text={getString('skip_screen_text')}>
      <TrackingPixel trackName="device_positioning_skip" />
      <RivuzeButtonTextStandard title={getString('skip_screen_confirmation')} onPress={onDone} />
    </Statement>
  );
}

interface HelpSheetProps {
  isOpen: boolean;
  onClose: () => void;
  onSkip: () => void;
}

function HelpSheet({ isOpen, onClose, onSkip }: HelpSheetProps) {
  return (
    <RivuzeBottomSheetContent
      visible={isOpen}
      onCloseTouch={onClose}
      headline={getString('alignment_help_title')}
      ctaButtonText={getString('ok')}
      ctaButtonOnPress={onClose}
      linkButtonText={getString('skip')}
      linkButtonOnPress={onSkip}
    >
      <TrackingPixel trackName="device_positioning_help" />
      <RivuzeBulletPointList
        texts={[
          getString('alignment_help_body_1'),
          getString('alignment_help_body_2'),
          getString('alignment_help_body_3'),
        ]}
      />
    </RivuzeBottomSheetContent>
  );
}

const styles = StyleSheet.create({
  column: { justifyContent: 'flex-end' },
  statement: {
    flex: 1,
    justifyContent: 'center',
    marginHorizontal: rivuzeSpacing.huge,
    marginTop: -rivuzeSpacing.huge,
  },
  text: {
    ...rivuzeFontsV2.h2,
    color: rivuzeColorsV2.coreWhite,
    textAlign: 'center',
  },
  actions: {
    justifyContent: 'flex-end',
    minHeight: rivuzeSpacing.huge * 2,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.large,
  },
});
