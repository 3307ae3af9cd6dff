import { StyleSheet, View } from 'react-native';

import { getString } from '#programs/base';
import { IconSaveOffBrand650, SaveEmptyState } from '#programs/pictures';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** Tells how to save something of this kind. */
export function SavedListEmpty({ title }: { title?: string }) {
  const pluralContentType =
    title?.toLowerCase() ?? getString('ridez_saved_list_empty_default_title');

  return (
    <View testID="RiDezSavedListPage-empty" style={styles.view}>
      <SaveEmptyState />
      <RivuzeText role="heading" aria-level={2} style={styles.title}>
        {getString('ridez_saved_list_empty_title')}
      </RivuzeText>
      <View style={styles.line}>
        <RivuzeText style={styles.text}>
          {getString('ridez_saved_list_empty_text_part1')}
        </RivuzeText>
        <View role="img" aria-label={getString('ridez_save_off')}>
          <IconSaveOffBrand650 width={ICON_SIZE} height={ICON_SIZE} />
        </View>
        <RivuzeText style={styles.text}>
          {getString('ridez_saved_list_empty_text_part2', { pluralContentType })}
        </RivuzeText>
      </View>
    </View>
  );
}

const ICON_SIZE = 20;

const styles = StyleSheet.create({
  view: {
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    marginTop: rivuzeSpacing.huge,
    marginHorizontal: rivuzeSpacing.outsideGutter,
  },
  title: {
    ...rivuzeFontsV2.h3,
    marginTop: rivuzeSpacing.small,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.tiny,
  },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
});
