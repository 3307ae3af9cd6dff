import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { PRESSED_OPACITY } from '#ui/base';
import { CaretIcon } from '#ui/icons';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { TextWithLoading } from '../texts/TextWithLoading';
import { PictureSkeleton } from './UpNextComponentCard';

interface UpNextAssessmentComponentCardProps {
  title?: string;
  description?: string;
  imageElement?: ReactNode;
  onPress?: () => void;
  disablePress?: boolean;
  isSkeletonLoading?: boolean;
}

/** A measurement that is due, from "BETA 3" on. */
export function UpNextAssessmentComponentCard(props: UpNextAssessmentComponentCardProps) {
  const { title, description, imageElement, onPress, disablePress, isSkeletonLoading } = props;
  const canPress = onPress !== undefined && !disablePress;

  return (
    <Pressable
      {...(canPress && { role: 'button' })}
      disabled={!canPress}
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      {isSkeletonLoading || !imageElement ? <PictureSkeleton /> : imageElement}
      <View style={styles.words}>
        <View style={styles.titleRow}>
          <View style={styles.title}>
            <TextWithLoading placeholder="title" style={styles.titleText}>
              {!isSkeletonLoading && title}
            </TextWithLoading>
          </View>
          {!disablePress && (
            <CaretIcon
              testID="assessment-caret"
              width={rivuzeSpacing.base}
              height={rivuzeSpacing.base}
              color={rivuzeColorsV2.coreWhite}
            />
          )}
        </View>
        <View style={disablePress ? styles.besideNothing : styles.besideCaret}>
          <TextWithLoading placeholder="description" style={styles.description}>
            {!isSkeletonLoading && description}
          </TextWithLoading>
        </View>
      </View>
    </Pressable>
  );
}

const CORNER_RADIUS = 9;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.insideGutter,
    borderRadius: CORNER_RADIUS,
    backgroundColor: rivuzeColorsV2.coreDark,
  },
  pressed: { opacity: PRESSED_OPACITY },
  words: { flex: 1, gap: rivuzeSpacing.tiny },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  title: { flex: 1 },
  titleText: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.coreWhite },
  description: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.coreWhite },
  besideCaret: { marginEnd: rivuzeSpacing.huge },
  besideNothing: { marginEnd: rivuzeSpacing.large },
});
