import { Pressable, StyleSheet, View } from 'react-native';

import { CaretIcon, type Picture } from '#ui/icons';
import { RowLine } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const PREFERENCES_SECTION_ITEM_TEST_ID = 'preferences-section-item';

interface PreferencesSectionItemProps {
  name: string;
  /** The chosen options, as a text. */
  description?: string;
  /** A note about the person's last change. */
  note?: string;
  icon: Picture;
  onPress: () => void;
  /** Whether there is a line below the item. */
  separator: boolean;
}

/** A preference with its value, which can be changed. */
export const PreferencesSectionItem = ({
  name,
  description,
  note,
  icon: Ico,
  onPress,
  separator,
}: PreferencesSectionItemProps) => (
  <>
    <Pressable
      testID={`${PREFERENCES_SECTION_ITEM_TEST_ID}-${name}`}
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Ico width={rivuzeSpacing.medium} height={rivuzeSpacing.medium} />
      <View style={styles.texts}>
        <RivuzeText numberOfLines={1} ellipsizeMode="tail" style={styles.name}>
          {name}
        </RivuzeText>
        {!!description && (
          <RivuzeText numberOfLines={1} ellipsizeMode="tail" style={styles.description}>
            {description}
          </RivuzeText>
        )}
        {!!note && (
          <RivuzeText role="status" style={styles.note}>
            {note}
          </RivuzeText>
        )}
      </View>
      <CaretIcon color={rivuzeColorsV2.core700} />
    </Pressable>
    <RowLine isSeparatorEnabled={separator} />
  </>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    minHeight: minTouchSize + rivuzeSpacing.medium,
    paddingVertical: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.medium,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  texts: { flex: 1 },
  name: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.coreDark },
  description: {
    ...rivuzeFontsV2.small,
    marginTop: rivuzeSpacing.tiny,
    color: rivuzeColorsV2.core800,
  },
  note: { ...rivuzeFontsV2.small, marginTop: rivuzeSpacing.tiny, color: rivuzeColorsV2.error },
});
