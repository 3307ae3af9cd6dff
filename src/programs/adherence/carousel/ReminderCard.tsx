import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { LabImage, useLabDomain } from '#programs/base';
import { extendsBaseProps, useSafeWindowDimensions } from '#ui/base';
import { RivuzeCard } from '#ui/layout';
import { calcCardSize } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  disabledOpacity,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { openProgram } from './openProgram';
import type { ProgramToday } from './useReminderCards';

export interface AdherenceCardProps {
  program: ProgramToday;
  /** Whether there is no other card beside it. */
  isAlone: boolean;
}

interface ReminderCardProps extends AdherenceCardProps {
  /** A text under the day's question. */
  text?: string;
  testID: string;
  /** Content under the part that opens the program. */
  children?: ReactNode;
}

const PICTURE_SIZE = 64;

/** A program's card with its question of the day. It opens the program's page. */
export function ReminderCard({ program, isAlone, text, testID, children }: ReminderCardProps) {
  const { adherencePrompt, imageFull = '' } = program.catalogExperiment;
  const src = useLabDomain((lab) => lab.labImageIdsToSrc.get(imageFull));
  const wholeWidth = calcCardSize(useSafeWindowDimensions().width);
  // Leaves room for the edge of the next card, so that people notice it.
  const width = isAlone ? wholeWidth : wholeWidth - rivuzeSpacing.large;

  return (
    <RivuzeCard style={[styles.card, { width }]}>
      <Pressable
        {...extendsBaseProps({ accessibilityRole: 'button', testID })}
        onPress={() => openProgram(program)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <View style={styles.words}>
          <RivuzeText numberOfLines={3} style={styles.question}>
            {adherencePrompt}
          </RivuzeText>
          {!!text && <RivuzeText style={styles.text}>{text}</RivuzeText>}
        </View>
        <LabImage
          src={src}
          width={PICTURE_SIZE}
          height={PICTURE_SIZE}
          styleOverride={styles.picture}
        />
      </Pressable>
      {children}
    </RivuzeCard>
  );
}

const styles = StyleSheet.create({
  card: { ...rivuzeShadowsV2.shadow200, gap: rivuzeSpacing.base },
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  pressed: { opacity: disabledOpacity },
  words: { flex: 1, gap: rivuzeSpacing.tiny },
  question: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.brandText },
  text: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.secondaryText },
  picture: { borderRadius: cornerRadius },
});
