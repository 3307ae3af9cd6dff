import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { getString } from '#programs/base';
import { IcoSave, SaveEmptyState } from '#programs/pictures';
import { PageMessage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** Explains how to save something of this kind. */
export function SavedListEmpty({ title }: { title?: string }) {
  const pluralContentType =
    title?.toLowerCase() ?? getString('ridez_saved_list_empty_default_title');

  return (
    <PageMessage
      testID="RiDezSavedListPage-empty"
      picture={SaveEmptyState}
      title={getString('ridez_saved_list_empty_title', { pluralContentType })}
      action={{
        title: getString('ridez_saved_list_empty_browse'),
        onPress: () => navigate('MyLabsBrowsePageWrapper'),
      }}
    >
      <View style={styles.line}>
        <RivuzeText style={styles.text}>
          {getString('ridez_saved_list_empty_text_part1')}
        </RivuzeText>
        <View role="img" aria-label={getString('ridez_save_off')}>
          <IcoSave width={ICON_SIZE} height={ICON_SIZE} />
        </View>
        <RivuzeText style={styles.text}>
          {getString('ridez_saved_list_empty_text_part2', { pluralContentType })}
        </RivuzeText>
      </View>
    </PageMessage>
  );
}

const ICON_SIZE = 20;

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.tiny,
  },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
});
