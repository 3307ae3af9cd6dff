/*
 * Draws the preview's rows, each with an icon box beside two lines of text. `WeeklyPreviewRow` is
 * the general layout, and `WeeklyPreviewCheckInRow` fills it for a measurement. Without texts, the
 * same layout serves as a placeholder while the workouts are loading.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyCamera, IconMovement } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { TextWithLoading } from '../texts/TextWithLoading';

interface WeeklyPreviewRowProps {
  hasTopBorder?: boolean;
  /**
   * `undefined` means that the text is still loading and gives a bar. A caller that has no text to
   * show passes an empty string instead.
   */
  topText?: string;
  bottomText?: string;
  icon?: ReactNode;
}

/**
 * The lower text is cut after one line, whereas the upper one may wrap.
 */
export const WeeklyPreviewRow = (props: WeeklyPreviewRowProps) => (
  <View style={[styles.row, props.hasTopBorder && styles.topBorder]}>
    <View style={styles.iconBox}>{props.icon}</View>
    <View style={styles.words}>
      <TextWithLoading style={styles.topText}>{props.topText}</TextWithLoading>
      <TextWithLoading numberOfLines={1} style={styles.bottomText}>
        {props.bottomText}
      </TextWithLoading>
    </View>
  </View>
);

/**
 * Handed to the icons as their props, here and in the workouts' rows, so that all of them have one
 * size.
 */
export const ICON_SIZE = { width: 20, height: 20 };

type NextCheckInType = 'BODY_SCAN' | 'MOVEMENT_SCAN';

/** A row for the measurement that is due next week. */
export function WeeklyPreviewCheckInRow({ nextCheckIn }: { nextCheckIn: NextCheckInType }) {
  const isBodyScan = nextCheckIn === 'BODY_SCAN';
  const Icon = isBodyScan ? BodyCamera : IconMovement;

  return (
    <WeeklyPreviewRow
      hasTopBorder
      topText={getString('progress_check_in')}
      bottomText={getString(
        isBodyScan ? 'weekly_preview_body_scan' : 'weekly_preview_movement_check_in',
      )}
      icon={<Icon {...ICON_SIZE} />}
    />
  );
}

/**
 * The box has a fixed size, so the texts start at the same distance from the edge even in a row
 * without an icon. It has to be defined before `styles`, which reads it as soon as the module
 * loads.
 */
const BOX_SIZE = rivuzeSpacing.xl;

/**
 * `flex: 1` gives the words the width that the icon box leaves. In `topText`, the font family has
 * to follow the spread to replace the one from there.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.base,
  },
  topBorder: { borderTopWidth: 1, borderTopColor: rivuzeColorsV2.core300 },
  iconBox: {
    width: BOX_SIZE,
    height: BOX_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rivuzeSpacing.tiny,
    backgroundColor: rivuzeColorsV2.core100,
  },
  words: { flex: 1, gap: rivuzeSpacing.micro },
  topText: {
    ...rivuzeFontsV2.capsSmall,
    fontFamily: fontsV2.orlenDisplay.bold,
    color: rivuzeColorsV2.core700,
  },
  bottomText: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.baseText },
});
