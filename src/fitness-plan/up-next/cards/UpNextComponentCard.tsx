import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { getString } from '#fitness-plan/strings';
import { PRESSED_OPACITY, PressableSurface, SurfaceButton } from '#ui/base';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { IcoCancelCore } from '#ui/icons';
import { RivuzeSkeletonLoading } from '#ui/loading';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { TextWithLoading } from '../texts/TextWithLoading';
import { TextWithMiddleDot } from '../texts/TextWithMiddleDot';
import { UP_NEXT_COMPONENT_IMG_SIZE } from './measures';

interface UpNextComponentCardProps {
  title?: string;
  /** A label above the title, such as a workout's number. */
  label?: string;
  /** Tags under the title. Only the first two show. */
  subtitleTags?: readonly string[];
  imageElement?: ReactNode;
  onPress?: () => void;
  /** Called by the cross. Without it, the card has none. */
  onPressXButton?: () => void;
  disablePress?: boolean;
  isSkeletonLoading?: boolean;
  /** The width that is available to the card. */
  windowWidth: number;
}

const MAX_TAGS = 2;

export const PictureSkeleton = () => (
  <RivuzeSkeletonLoading loading testID="loading-image-small">
    <View style={styles.picture} />
  </RivuzeSkeletonLoading>
);

/** A row of "up next": something to do, beside its picture. */
export function UpNextComponentCard(props: UpNextComponentCardProps) {
  const { label, subtitleTags = [], onPress, onPressXButton, isSkeletonLoading = false } = props;
  const canPress = onPress !== undefined && !props.disablePress;
  const show = (text: string | undefined) => (isSkeletonLoading ? undefined : (text ?? ''));

  return (
    <PressableSurface
      disabled={!canPress}
      onPress={onPress}
      style={({ pressed }) => [
        styles.card,
        { maxWidth: props.windowWidth },
        pressed && styles.pressed,
      ]}
    >
      {isSkeletonLoading ? <PictureSkeleton /> : props.imageElement}
      <SurfaceButton style={styles.words}>
        {!!label && (
          <TextWithLoading placeholder={label} numberOfLines={1} style={styles.label}>
            {show(label)}
          </TextWithLoading>
        )}
        <TextWithLoading placeholder="A title in one line" numberOfLines={2} style={styles.title}>
          {show(props.title)}
        </TextWithLoading>
        {(isSkeletonLoading || subtitleTags.length > 0) && (
          <TextWithMiddleDot
            numOfTexts={isSkeletonLoading ? 1 : Math.min(subtitleTags.length, MAX_TAGS)}
            texts={isSkeletonLoading ? [] : subtitleTags}
            textStyle={styles.tag}
            dotColor={rivuzeColorsV2.core500}
          />
        )}
      </SurfaceButton>
      {onPressXButton && (
        <RivuzeSmallImageButton
          accessibilityLabel={getString('up_next_body_scan_action_sheet_link_button_text')}
          imageSource={IcoCancelCore}
          onPress={onPressXButton}
        />
      )}
    </PressableSurface>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    minHeight: UP_NEXT_COMPONENT_IMG_SIZE,
  },
  pressed: { opacity: PRESSED_OPACITY },
  picture: { width: UP_NEXT_COMPONENT_IMG_SIZE, height: UP_NEXT_COMPONENT_IMG_SIZE },
  words: { flex: 1, gap: rivuzeSpacing.micro },
  label: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.core700 },
  title: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.baseText },
  tag: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
});
