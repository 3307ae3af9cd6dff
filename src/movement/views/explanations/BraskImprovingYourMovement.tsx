import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { braskLocalization } from '../../strings';
import { StretchPicture } from './StretchPicture';

const { getString } = braskLocalization;

/** Explains how to move better, and how far to trust the scores. */
export const BraskImprovingYourMovement = () => (
  <View style={styles.container}>
    <View style={styles.top}>
      <RivuzeText role="heading" aria-level={2} style={[styles.title, styles.beside]}>
        {getString('improving_your_movement_title')}
      </RivuzeText>
      <StretchPicture width={PICTURE_WIDTH} style={styles.picture} />
    </View>
    <RivuzeText style={rivuzeFontsV2.paragraphBase}>
      {getString('improving_your_movement_first_paragraph')}
    </RivuzeText>
    <RivuzeText role="heading" aria-level={2} style={[styles.title, styles.second]}>
      {getString('how_accurate_title')}
    </RivuzeText>
    <RivuzeText style={rivuzeFontsV2.paragraphBase}>{getString('how_accurate_text')}</RivuzeText>
  </View>
);

const PICTURE_WIDTH = 125;

const styles = StyleSheet.create({
  container: { padding: rivuzeSpacing.medium },
  top: { flexDirection: 'row', alignItems: 'center' },
  title: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brandText },
  beside: { flex: 1 },
  picture: { marginTop: -rivuzeSpacing.base, marginRight: -rivuzeSpacing.medium },
  second: { marginTop: rivuzeSpacing.medium, marginBottom: rivuzeSpacing.small },
});
