import { StyleSheet, View } from 'react-native';

import type { Domain } from '#platform/catalog';
import { DomainIcon, NumberWithSticker } from '#programs/cards';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';

const PICTURE_SIZE = { width: 200, height: 150 };
const STICKER_SIZE = 80;

interface CelebrationBottomSheetProps {
  isVisible: boolean;
  onClick: () => void;
  /** The number of completed programs, including this one. */
  totalCompletedLabs: number;
  labDomain: Domain;
}

/** Congratulates the person, as the goal of a program was reached. */
export const CelebrationBottomSheet = (props: CelebrationBottomSheetProps) => (
  <RivuzeBottomSheet
    testID="celebration-bottom-sheet"
    visible={props.isVisible}
    onCloseTouch={props.onClick}
    accessibilityLabel={getString('celebration_title')}
    footer={
      <RivuzeButtonTextStandard title={getString('celebration_button')} onPress={props.onClick} />
    }
  >
    <View style={styles.content}>
      <View>
        <DomainIcon domain={props.labDomain} {...PICTURE_SIZE} />
        <NumberWithSticker
          count={props.totalCompletedLabs}
          size={STICKER_SIZE}
          badgeColor="green"
          countStyles={rivuzeFontsV2.numberExtraLarge}
          containerStyles={styles.sticker}
        />
      </View>
      <RivuzeText role="heading" aria-level={2} style={styles.title}>
        {getString('celebration_title')}
      </RivuzeText>
      <RivuzeText style={styles.text}>
        {getString('celebration_text', { count: props.totalCompletedLabs })}
      </RivuzeText>
    </View>
  </RivuzeBottomSheet>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: rivuzeSpacing.base, paddingTop: rivuzeSpacing.base },
  sticker: { position: 'absolute', right: 0, bottom: 0 },
  title: { ...rivuzeFontsV2.h2, color: rivuzeColorsV2.brandText },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
