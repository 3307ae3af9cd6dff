import PersonStanding from 'lucide-react-native/icons/person-standing';
import Ruler from 'lucide-react-native/icons/ruler';
import Smartphone from 'lucide-react-native/icons/smartphone';
import Volume2 from 'lucide-react-native/icons/volume-2';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  BIPageId,
  isUserInCohortix,
  SetupPagesMetrics,
  useEventLoggers,
} from '#camera-workouts/base';
import { aiwLocalization } from '#camera-workouts/strings';
import { absoluteFillParent, TouchableOpacityButton, ZIndices } from '#camera-workouts/views';
import { AIW_COHORTIXS, type InstructionCard } from '#camera-workouts/vocabulary';
import { loadWhenShown } from '#core/manifest';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { wrapSvgWithColor } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { growing } from '../cards/InstructionBottomButtons';
import { InstructionLayout } from '../cards/InstructionLayout';
import { ReadinessPicture } from '../pictures';
import { DebugFeaturesButton } from './DebugFeaturesButton';
import { DetailCarousle } from './DetailCarousle';

const DebugFeatures = loadWhenShown(async () => {
  const { DebugFeatures: Page } = await import('#camera-workouts/developer');
  return { default: Page };
});

const icon = (drawing: Parameters<typeof wrapSvgWithColor>[0]) =>
  wrapSvgWithColor(drawing, rivuzeColorsV2.brand600);

const ROWS = [
  { name: 'BODY', Icon: icon(PersonStanding) },
  { name: 'POSTURE', Icon: icon(Ruler) },
  { name: 'VOLUME', Icon: icon(Volume2) },
  { name: 'PHONE', Icon: icon(Smartphone) },
] as const;

interface InstructionsFtueChecklistProps {
  instructionCard: InstructionCard;
  onNext: (card: InstructionCard) => void;
  onExit: () => void;
}

/** A list of what a person has to prepare before the camera can follow them. */
export function InstructionsFtueChecklist(props: InstructionsFtueChecklistProps) {
  const { instructionCard, onNext, onExit } = props;
  const { analytics } = useEventLoggers();
  const [isCarouselShown, setIsCarouselShown] = useState(false);
  const [isDebugShown, setIsDebugShown] = useState(false);
  // This begins as false, so that only testers ever see the options.
  const [isTester, setIsTester] = useState(false);
  useEffect(() => {
    void isUserInCohortix(AIW_COHORTIXS.EXPOSE_DEBUG_FEATURE_PAGE_COHORT_IX).then(setIsTester);
  }, []);

  const logPress = (value: string) =>
    analytics.logInteraction(
      BIPageId.InstructionCards,
      SetupPagesMetrics.InstructionsFtueChecklistPage,
      'BUTTON',
      'TAP',
      value,
    );

  function showHelp() {
    logPress('ftue_checklist_help');
    setIsCarouselShown(true);
  }

  function goOn() {
    logPress('ftue_checklist_next');
    onNext(instructionCard);
  }

  return (
    <View style={styles.whole}>
      <InstructionLayout
        title={aiwLocalization('FTUE_CHECKLIST_TITLE')}
        picture={ReadinessPicture}
        onExit={onExit}
        buttons={
          <>
            <TouchableOpacityButton
              title={aiwLocalization('FTUE_CHECKLIST_BUTTON_ON_NEXT')}
              onPress={goOn}
              buttonContainerStyle={growing}
            />
            <RivuzeButtonTextTransparent
              title={aiwLocalization('FTUE_CHECKLIST_BUTTON_HELP')}
              testID="helpButton"
              buttonStyle={growing}
              onPress={showHelp}
            />
          </>
        }
      >
        {ROWS.map(({ name, Icon }) => (
          <View key={name} style={styles.row}>
            <Icon />
            <RivuzeText style={styles.text}>
              <RivuzeText style={styles.bold}>
                {aiwLocalization(`FTUE_CHECKLIST_${name}_BOLD`)}
              </RivuzeText>
              {` ${aiwLocalization(`FTUE_CHECKLIST_${name}`)}`}
            </RivuzeText>
          </View>
        ))}
        {isTester && !isDebugShown && (
          <DebugFeaturesButton
            isDebugFeaturesPageShown={false}
            onClick={() => setIsDebugShown(true)}
          />
        )}
      </InstructionLayout>
      {isDebugShown && (
        <View style={[absoluteFillParent, styles.debug]}>
          <DebugFeatures />
          <DebugFeaturesButton isDebugFeaturesPageShown onClick={() => setIsDebugShown(false)} />
        </View>
      )}
      {isCarouselShown && !isDebugShown && (
        <DetailCarousle onClose={() => setIsCarouselShown(false)} onGetStatred={goOn} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  row: { flexDirection: 'row', gap: rivuzeSpacing.base },
  text: { flex: 1 },
  bold: rivuzeFontsV2.h5,
  debug: { zIndex: ZIndices.Override, backgroundColor: rivuzeColorsV2.primaryBackground },
});
