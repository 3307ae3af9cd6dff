/*
 * Draws an info button and the bottom sheet that it opens, which explains good form in a paragraph
 * and a list of points. Whether the sheet is visible is the component's own state, so a parent can
 * place it without passing anything in. Opening is logged; closing isn't.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { extendsBaseProps } from '#ui/base';
import { IcoInfo } from '#ui/icons';
import { RivuzeBulletPointList } from '#ui/lists';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { logTap } from './logTap';

const { getString } = liveWorkoutLocalization;

/**
 * Each entry is the end of a string key, so a new entry also needs a text under the matching key:
 * "range" reads the one that ends in good_form_point_range. The list shows the points in this
 * order.
 */
const POINTS = ['range', 'line', 'control'] as const;

/** A small button that explains what good form means. */
export function GoodFormExplanation() {
  const [isOpen, setIsOpen] = useState(false);
  // Shared by the sheet's own close gesture and the button in its footer, so both ways out leave
  // the same state.
  const close = () => setIsOpen(false);
  // Names both the button and the sheet for screen readers, so the sheet is announced by the name
  // of the button that opened it.
  const name = getString('activity_details_interactive_workout_good_form_accessibility_label');

  function open() {
    logTap({
      eventId: 'interactive_workout_overview_good_form_explanation_click',
      objectName: 'form',
      objectValue: 'showGoodFormExplanation',
    });
    setIsOpen(true);
  }

  return (
    <>
      <Pressable
        {...extendsBaseProps({
          accessibilityRole: 'button',
          accessibilityLabel: name,
          accessibilityHint: getString('activity_details_button_accessibility_hint'),
        })}
        hitSlop={rivuzeSpacing.base}
        onPress={open}
      >
        <IcoInfo width={rivuzeSpacing.base} />
      </Pressable>
      <RivuzeBottomSheet
        visible={isOpen}
        accessibilityLabel={name}
        onCloseTouch={close}
        footer={
          <RivuzeDefaultButton
            style="primary"
            title={getString('activity_details_interactive_workout_good_form_got_it')}
            testID="btn_got_it"
            onPress={close}
          />
        }
      >
        <View style={styles.text}>
          <RivuzeText style={rivuzeFontsV2.paragraphBase}>
            {getString('activity_details_interactive_workout_good_form_explanation')}
          </RivuzeText>
          <RivuzeBulletPointList
            texts={POINTS.map((point) =>
              getString(`activity_details_interactive_workout_good_form_point_${point}`),
            )}
          />
        </View>
      </RivuzeBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({ text: { gap: rivuzeSpacing.small } });
