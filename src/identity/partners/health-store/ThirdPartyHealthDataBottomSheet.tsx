import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface ThirdPartyHealthDataBottomSheetProps {
  isVisible: boolean;
  cancelOnPress: () => void;
  title: string;
  description: string;
  image: ReactNode;
  actionText: string;
  actionOnPress: () => void;
}

export function ThirdPartyHealthDataBottomSheet(props: ThirdPartyHealthDataBottomSheetProps) {
  return (
    <RivuzeBottomSheet
      visible={props.isVisible}
      onCloseTouch={props.cancelOnPress}
      accessibilityLabel={props.title}
      footer={
        <RivuzeDefaultButton
          style="primary"
          title={props.actionText}
          onPress={props.actionOnPress}
          testID="rivuze-saffo-healthkit-bottom-sheet-action"
        />
      }
    >
      <View style={styles.image}>{props.image}</View>
      <RivuzeText
        role="heading"
        style={styles.title}
        testID="rivuze-saffo-healthkit-bottom-sheet-title"
      >
        {props.title}
      </RivuzeText>
      <RivuzeText testID="rivuze-saffo-healthkit-bottom-sheet-description">
        {props.description}
      </RivuzeText>
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  image: { alignItems: 'center', marginBottom: rivuzeSpacing.base },
  title: {
    ...rivuzeFontsV2.large,
    marginBottom: rivuzeSpacing.small,
    color: rivuzeColorsV2.brandText,
  },
});
