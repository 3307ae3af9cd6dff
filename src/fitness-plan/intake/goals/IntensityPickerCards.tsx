import { createElement } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { EffortLevel, type DadeCohort } from '#fitness-plan/metrics';
import { DadeIntensityCalenderIcon, DadeIntensityTimerIcon } from '#fitness-plan/pictures';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { getString } from '#fitness-plan/strings';
import type { Icon } from '#ui/icons';
import { RivuzeSkeletonLoading } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  fontsV2,
  rivuzeColorsV2 as colors,
  rivuzeFontsV2 as fonts,
  rivuzeSpacing as spacing,
} from '#ui/tokens';

import { getIntensityPickerCardTrendIcon } from './goalPictures';
import {
  getPlanImprovementFootnoteByGoal,
  getPlanImprovementStringNameByGoalAndTarget,
} from './goalTexts';
import { getPlanLengthStringByGoal } from './planSelection';

interface IntensityPickerCardProps {
  cohort: DadeCohort;
  effortLevel: EffortLevel;
  goal: OutcomeGoalTypeEnum;
  isSelected: boolean;
  onPress: (effortLevel: EffortLevel) => void;
  containerStyleOverrides?: StyleProp<ViewStyle>;
}

/** Shows how often to work out, and what change to expect. */
function IntensityPickerCard(props: IntensityPickerCardProps) {
  const { cohort, effortLevel, goal, isSelected, onPress } = props;
  const target = cohort.expectedTarget?.[effortLevel];
  const prediction =
    target && getPlanImprovementStringNameByGoalAndTarget(goal, target.min, target.max);
  const trendIcon = prediction && getIntensityPickerCardTrendIcon(goal);

  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={() => onPress(effortLevel)}
      style={({ pressed }) => [
        styles.card,
        isSelected && styles.selected,
        pressed && styles.pressed,
        props.containerStyleOverrides,
      ]}
    >
      <RivuzeText style={styles.count}>
        {getString('intensity_picker_card_workout_count', {
          count: cohort.workoutsPerWeek[effortLevel],
        })}
        <RivuzeText style={styles.perWeek}>
          {` ${getString('intensity_picker_card_per_week')}`}
        </RivuzeText>
      </RivuzeText>
      {!!prediction && (
        <View style={styles.row}>
          {trendIcon && createElement(trendIcon, { width: ICON_SIZE, height: ICON_SIZE })}
          <RivuzeText style={styles.prediction}>{prediction}</RivuzeText>
        </View>
      )}
    </Pressable>
  );
}

interface IntensityPickerCardListProps {
  goal: OutcomeGoalTypeEnum;
  selectedEffortLevel: EffortLevel;
  /** The people whose results predict the person's. Undefined while they load. */
  cohort: DadeCohort | undefined;
  onEffortLevelSelected: (effortLevel: EffortLevel) => void;
}

export function IntensityPickerCardList(props: IntensityPickerCardListProps) {
  const { goal, selectedEffortLevel, cohort, onEffortLevelSelected } = props;
  if (!cohort) {
    return (
      <RivuzeSkeletonLoading
        loading
        testID="pfp-atom-intensity-picker-cards"
        lines={3}
        lineSpacing={spacing.small}
        height={CARD_HEIGHT}
      >
        <View style={styles.loading} />
      </RivuzeSkeletonLoading>
    );
  }

  return (
    <View>
      <View role="radiogroup">
        {Object.values(EffortLevel).map((effortLevel, index) => (
          <IntensityPickerCard
            key={effortLevel}
            cohort={cohort}
            effortLevel={effortLevel}
            goal={goal}
            isSelected={effortLevel === selectedEffortLevel}
            onPress={onEffortLevelSelected}
            containerStyleOverrides={index > 0 && styles.next}
          />
        ))}
      </View>
      {/* The link explains the cards' predictions. */}
      {cohort.expectedTarget && (
        <RivuzeText style={styles.footnote}>{getPlanImprovementFootnoteByGoal(goal)}</RivuzeText>
      )}
    </View>
  );
}

const Subtitle = ({ icon: Sign, text }: { icon: Icon; text: string }) => (
  <View style={styles.row}>
    <View>
      <Sign width={SUBTITLE_ICON_SIZE} height={SUBTITLE_ICON_SIZE} />
    </View>
    <RivuzeText style={styles.subtitle}>{text}</RivuzeText>
  </View>
);

interface IntensityPickerHeaderSubtitlesProps {
  goal: OutcomeGoalTypeEnum;
  /** Whether the plan will have no target. */
  isGeneric?: boolean;
}

/** The plan's length and the like, which don't depend on how often somebody works out. */
export const IntensityPickerHeaderSubtitles = ({
  goal,
  isGeneric,
}: IntensityPickerHeaderSubtitlesProps) => (
  <View style={styles.subtitles}>
    <Subtitle icon={DadeIntensityCalenderIcon} text={getPlanLengthStringByGoal(goal, isGeneric)} />
    <Subtitle
      icon={DadeIntensityTimerIcon}
      text={getString('intensity_picker_header_workout_length_upto')}
    />
  </View>
);

const CARD_HEIGHT = 62;
const ICON_SIZE = 16;
const SUBTITLE_ICON_SIZE = 20;

const styles = StyleSheet.create({
  card: {
    minHeight: CARD_HEIGHT,
    justifyContent: 'center',
    gap: spacing.tiny,
    padding: spacing.insideGutter,
    borderWidth: 2,
    borderColor: colors.core300,
    borderRadius: cornerRadius,
    backgroundColor: colors.coreWhite,
  },
  selected: { borderColor: colors.brand600, backgroundColor: colors.brand000 },
  pressed: { backgroundColor: colors.core100 },
  next: { marginTop: spacing.small },
  count: { ...fonts.large, fontFamily: fontsV2.orlen.bold, color: colors.brandText },
  perWeek: { ...fonts.small, color: colors.core800 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  prediction: { ...fonts.small, flexShrink: 1, color: colors.core800 },
  loading: { height: 3 * CARD_HEIGHT + 2 * spacing.small },
  footnote: { ...fonts.tiny, marginTop: spacing.base, color: colors.core800 },
  subtitles: { gap: spacing.small },
  subtitle: { ...fonts.base, flexShrink: 1, color: colors.core800 },
});
