import { useState } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { getString, labPlatformDynamicLogEvent, useLabDomain } from '#programs/base';
import { IcoSave } from '#programs/pictures';
import { extendsBaseProps } from '#ui/base';
import { minTouchSize, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { changeBookmark, type SavableContent } from './changeBookmark';

interface BookmarkBrowseCardProps extends SavableContent {
  /** The content's title for screen readers, as a page may have many such buttons. */
  title: string;
  /** The name of the page that shows the button, for analytics. */
  pageId: string;
  testID?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

const ICON_SIZE = rivuzeSpacing.medium;
const SLOP = (minTouchSize - ICON_SIZE) / 2;

/** Saves a content, or removes it from the saved list. */
export function BookmarkBrowseCard({
  title,
  pageId,
  testID,
  containerStyle,
  ...content
}: BookmarkBrowseCardProps) {
  const { contentId, contentVersionId, contentType } = content;
  const isSaved = useLabDomain(({ bookmarks }) => Boolean(bookmarks[contentId]?.associationId));
  /** Whether the person wants the content to be saved, until the service has answered. */
  const [wish, setWish] = useState<boolean>();
  const isOn = wish ?? isSaved;

  async function press() {
    if (wish !== undefined) return;
    setWish(!isSaved);
    void labPlatformDynamicLogEvent('INTERACTION', {
      objectName: 'labs_save_button',
      objectValue: isSaved ? 'off' : 'on',
      objectType: 'BUTTON',
      eventAction: 'TAP',
      contentId,
      contentVersionId,
      contentType,
      pageId,
    });
    await changeBookmark(content);
    setWish(undefined);
  }

  return (
    <Pressable
      {...extendsBaseProps({
        accessibilityRole: 'button',
        accessibilityLabel: getString(
          isOn ? 'ridez_save_on_accessibility_label' : 'ridez_save_off_accessibility_label',
          { title },
        ),
        testID,
      })}
      hitSlop={SLOP}
      onPress={() => void press()}
      style={[styles.button, containerStyle]}
    >
      <IcoSave interior={isOn ? rivuzeColorsV2.brand600 : undefined} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: ICON_SIZE, height: ICON_SIZE },
});
