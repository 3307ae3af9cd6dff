/*
 * Builds a bottom sheet from a title, optional extras and a stacked pair of a button and a link.
 * Callers describe the two answers as button configs, which are spread over the props of the
 * stacked button. The content is stacked in a fixed order: checkmark, title, text, numbered list,
 * buttons. The sheet keeps no state, so it's shown and hidden through visible alone.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { RivuzeButtonStacked } from '#ui/buttons';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { VbmSuccessCheckmark } from '../../pictures';

export interface ButtonConfig {
  title: string;
  onPress: () => void;
  testID: string;
}

/**
 * Bundles the three values in a fixed order. Title and testID are both strings, so swapping them
 * would still compile.
 */
export function createButtonConfig(
  title: string,
  onPress: () => void,
  testID: string,
): ButtonConfig {
  return { title, onPress, testID };
}

/**
 * The style props at the end reach the component as one rest object called styling. A new prop
 * that isn't destructured by name lands there too and has no effect until it's read.
 */
interface ToneGenericDoubleStackBottomSheetProps {
  visible: boolean;
  headerTitle: string;
  /** The main button. */
  confirmButtonConfig: ButtonConfig;
  /** The link below it. */
  cancelButtonConfig: ButtonConfig;
  /** Called when the sheet is closed. By default, that does the same as the link. */
  onCloseTouch?: () => void;
  showSuccessCheckmark?: boolean;
  bodyText?: string;
  /** A numbered list. It's below the text, if there are both. */
  bodyNumberedList?: {
    texts: readonly string[];
    numberStyle?: StyleProp<TextStyle>;
    circleStyle?: StyleProp<ViewStyle>;
    componentStyle?: StyleProp<ViewStyle>;
  };
  headerStyles?: StyleProp<ViewStyle>;
  headerTextStyles?: StyleProp<TextStyle>;
  descriptionStyles?: StyleProp<ViewStyle>;
  buttonsContainerStyles?: StyleProp<ViewStyle>;
  contentContainerStyleOverride?: StyleProp<ViewStyle>;
}

/** A sheet with a question or advice, and two ways to answer. */
export function ToneGenericDoubleStackBottomSheet({
  visible,
  headerTitle,
  confirmButtonConfig,
  cancelButtonConfig,
  onCloseTouch = cancelButtonConfig.onPress,
  showSuccessCheckmark = false,
  bodyText,
  bodyNumberedList,
  ...styling
}: ToneGenericDoubleStackBottomSheetProps) {
  // The default for onCloseTouch reads cancelButtonConfig, so that parameter must stay before it
  // in the destructuring. In the style arrays the caller's styles come last and win over the
  // sheet's own. For the list, componentStyle has to follow the spread: placed before it, a
  // caller's componentStyle would replace the merged one and lose the bottom margin. An empty
  // bodyText renders nothing, not even its margin.
  return (
    <RivuzeBottomSheet
      visible={visible}
      onCloseTouch={onCloseTouch}
      accessibilityLabel={headerTitle}
      contentContainerStyleOverride={styling.contentContainerStyleOverride}
    >
      {showSuccessCheckmark && (
        <VbmSuccessCheckmark style={styles.checkmark} testID="vbm-success-checkmark" />
      )}
      <View style={[styles.header, styling.headerStyles]}>
        <RivuzeText role="heading" style={[styles.headerText, styling.headerTextStyles]}>
          {headerTitle}
        </RivuzeText>
      </View>
      {!!bodyText && (
        <View style={[styles.description, styling.descriptionStyles]}>
          <RivuzeText>{bodyText}</RivuzeText>
        </View>
      )}
      {bodyNumberedList && (
        <RivuzeNumberedList
          {...bodyNumberedList}
          componentStyle={[styles.list, bodyNumberedList.componentStyle]}
        />
      )}
      <RivuzeButtonStacked
        actionText={confirmButtonConfig.title}
        actionOnPress={confirmButtonConfig.onPress}
        actionTestId={confirmButtonConfig.testID}
        linkText={cancelButtonConfig.title}
        linkOnPress={cancelButtonConfig.onPress}
        linkTestId={cancelButtonConfig.testID}
        style={styling.buttonsContainerStyles}
      />
    </RivuzeBottomSheet>
  );
}

/**
 * The title is centered by default; a caller such as the delete sheet moves it to the start
 * through headerStyles.
 */
const styles = StyleSheet.create({
  checkmark: { alignSelf: 'center', marginTop: rivuzeSpacing.large },
  header: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: rivuzeSpacing.medium,
  },
  headerText: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
  list: { marginBottom: rivuzeSpacing.small },
  description: { marginBottom: rivuzeSpacing.medium },
});
