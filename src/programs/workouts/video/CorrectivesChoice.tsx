import Info from 'lucide-react-native/icons/info';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { getString, WarmUpCooldownCheckmark, WarmUpCooldownPlus } from '#movement/for-workouts';
import { wrapSvgWithColor } from '#ui/icons';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { inCapitals } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { toastApi } from '#ui/toasts';
import { minTouchSize, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getWorkoutString } from '../strings';

const IcoInfo = wrapSvgWithColor(Info, rivuzeColorsV2.brand600);

export interface CorrectivesAdded {
  warmUp: boolean;
  coolDown: boolean;
}

const CHOICES = [
  { choice: 'warmUp', textKey: 'corrective_exercises_warmup_button_text' },
  { choice: 'coolDown', textKey: 'corrective_exercises_cooldown_button_text' },
] as const;

interface CorrectivesChoiceProps {
  added: CorrectivesAdded;
  onChange: (added: CorrectivesAdded) => void;
}

/** Lets the person add their own exercises before a workout, after it, or both. */
export function CorrectivesChoice({ added, onChange }: CorrectivesChoiceProps) {
  const [isExplained, setIsExplained] = useState(false);
  const explain = (isVisible: boolean) => () => setIsExplained(isVisible);

  function press(choice: keyof CorrectivesAdded) {
    onChange({ ...added, [choice]: !added[choice] });
    if (added[choice]) return;
    toastApi.showToast({
      toastCategory: 'programs',
      toastType: 'success',
      toastID: 'CorrectivesAdded',
      text: getString('corrective_exercises_added_success_toast_text'),
    });
  }

  return (
    <View style={styles.row}>
      {CHOICES.map(({ choice, textKey }) => {
        const Icon = added[choice] ? WarmUpCooldownCheckmark : WarmUpCooldownPlus;
        return (
          <Pressable
            key={choice}
            role="checkbox"
            aria-checked={added[choice]}
            onPress={() => press(choice)}
            style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
          >
            <Icon width={ICON_SIZE} height={ICON_SIZE} />
            <RivuzeText>{getString(textKey)}</RivuzeText>
          </Pressable>
        );
      })}
      <Pressable
        role="button"
        aria-label={getWorkoutString('about_correctives_button')}
        onPress={explain(true)}
        style={styles.info}
      >
        <IcoInfo width={ICON_SIZE} height={ICON_SIZE} />
      </Pressable>
      <RivuzeBottomSheetContent
        visible={isExplained}
        headline={getString('warm_up_cool_down_information_title_text')}
        ctaButtonText={inCapitals(getString('warm_up_cool_down_information_footer_text'))}
        ctaButtonOnPress={explain(false)}
        onCloseTouch={explain(false)}
      >
        {getString('warm_up_cool_down_information_body_content_text')}
      </RivuzeBottomSheetContent>
    </View>
  );
}

const ICON_SIZE = 16;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: rivuzeSpacing.small },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    minHeight: minTouchSize,
    paddingHorizontal: rivuzeSpacing.base,
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core400,
    borderRadius: minTouchSize / 2,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  info: {
    alignItems: 'center',
    justifyContent: 'center',
    width: minTouchSize,
    height: minTouchSize,
  },
});
