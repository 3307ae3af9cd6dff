import { Pressable, StyleSheet, View } from 'react-native';

import { BlurredGraph, BodyIconColorable, IconMobilityDark } from '#fitness-plan/pictures';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { CaretIcon } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { measureForTarget } from './measureForTarget';
import {
  getGenericPlanBigPromoCTAByGoal,
  getGenericPlanBigPromoDescriptionByGoal,
  getGenericPlanBigPromoTitleByGoal,
  getGenericPlanChromeText,
} from './promoTexts';

interface PromoProps {
  goal: OutcomeGoalTypeEnum;
}

const ICON_SIZE = 16;
const Caret = () => (
  <CaretIcon width={ICON_SIZE} height={ICON_SIZE} color={rivuzeColorsV2.coreDark} />
);

/** Shows what a measurement would bring. */
export function GenericPlanWeekOnePromo({ goal }: PromoProps) {
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.promo, pressed && styles.pressed]}
      onPress={() => measureForTarget(goal)}
    >
      <View style={styles.picture} aria-hidden>
        <BlurredGraph
          testID="blurred-widget"
          width="100%"
          height="100%"
          preserveAspectRatio="xMidYMid slice"
        />
      </View>
      <RivuzeText style={styles.title}>{getGenericPlanBigPromoTitleByGoal(goal)}</RivuzeText>
      <RivuzeText style={styles.description}>
        {getGenericPlanBigPromoDescriptionByGoal(goal)}
      </RivuzeText>
      <View style={styles.callToAction}>
        <RivuzeText style={styles.callText}>{getGenericPlanBigPromoCTAByGoal(goal)}</RivuzeText>
        <Caret />
      </View>
    </Pressable>
  );
}

/** Invites to a measurement in one line. */
export function GenericPlanChromeRow({ goal }: PromoProps) {
  const Icon = goal === 'MOVE_BETTER' ? IconMobilityDark : BodyIconColorable;

  return (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={() => measureForTarget(goal)}
    >
      <Icon width={ICON_SIZE} height={ICON_SIZE} />
      <RivuzeText style={styles.rowText}>{getGenericPlanChromeText(goal)}</RivuzeText>
      <Caret />
    </Pressable>
  );
}

const PROMO_HEIGHT = 192;

const styles = StyleSheet.create({
  promo: {
    minHeight: PROMO_HEIGHT,
    justifyContent: 'center',
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.insideGutter,
    borderRadius: cornerRadius,
    overflow: 'hidden',
  },
  pressed: { opacity: 0.8 },
  picture: { ...StyleSheet.absoluteFill },
  title: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.coreDark },
  description: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.coreDark },
  callToAction: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.tiny },
  callText: { ...rivuzeFontsV2.h6, color: rivuzeColorsV2.coreDark },
  row: {
    minHeight: minTouchSize,
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
  },
  rowText: { ...rivuzeFontsV2.base, flex: 1, color: rivuzeColorsV2.coreDark },
});
