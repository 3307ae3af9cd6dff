/*
 * Shows one eating style in a bottom sheet, with a scrolling body and a button in the footer that
 * chooses the style. The parent owns the visibility and the storing of the choice; the sheet
 * merely reports presses. Its own state is the scroll position, which the scrolling container
 * sends up and which decides the scrims at the top and bottom edges.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { getDeviceWidth, NutritionBottomSheet, NutritionImage } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { EatingStyleContent } from '../catalogue/eatingStyles';
import { EatingStyleDetails } from './EatingStyleDetails';
import { NutritionScrollingContainer, type ScrollPosition } from './NutritionScrollingContainer';

const SUMMARY_TEST_ID = 'eating-style-summary';
const DETAILS_TEST_ID = 'eating-style-details';
const EATING_STYLE_IMG_TEST_ID = 'eating-style-image';
const EATING_STYLE_SELECTION_BUTTON_TEST_ID = 'eating-style-selection-button';

/**
 * Picks its fields from the catalogue's type, so a change of type there shows up here when
 * compiling.
 */
interface EatingStyleSummaryProps extends Pick<
  EatingStyleContent,
  'name' | 'description' | 'imageUrl'
> {
  summaryStyle?: StyleProp<ViewStyle>;
  testID: string;
}

/**
 * The picture, name and description at the top of the sheet. The name is the sheet's level 1
 * heading.
 */
function EatingStyleSummary(props: EatingStyleSummaryProps) {
  // The picture's height follows from this at 16 to 9: a window 400 wide gives 400 * 9 / 16 = 225.
  const width = getDeviceWidth();

  return (
    <View testID={props.testID} style={props.summaryStyle}>
      <View testID={EATING_STYLE_IMG_TEST_ID} style={styles.picture}>
        <NutritionImage width={width} height={(width * 9) / 16} cardImageUrl={props.imageUrl} />
      </View>
      <RivuzeText role="heading" aria-level={1} style={styles.name}>
        {props.name}
      </RivuzeText>
      <RivuzeText style={styles.description}>{props.description}</RivuzeText>
    </View>
  );
}

/**
 * Extends the catalogue's content, so a caller can spread the result of a lookup straight into the
 * sheet.
 */
interface EatingStyleInfoProps extends EatingStyleContent {
  visible: boolean;
  /** Called when the person closes the sheet. Answer by hiding it. */
  onInfoModalClosed: () => void;
  /**
   * Gets no argument, so the caller has to remember which style it opened the sheet for.
   */
  onEatingStyleSelected: () => void;
  /** Whether the choice is being stored. */
  isLoading: boolean;
  /**
   * Replaces the usual label if given.
   */
  buttonTextOverride?: string;
  /**
   * Blocks the button for reasons other than loading. Either flag is enough to disable it.
   */
  isButtonDisabled?: boolean;
}

/** Explains an eating style before somebody chooses it. */
export function EatingStyleInfo({ visible, ...props }: EatingStyleInfoProps) {
  const [position, setPosition] = useState<ScrollPosition>('TOP');
  // The visibility at the previous render, kept to notice a change.
  const [wasVisible, setWasVisible] = useState(visible);
  // The sheet always opens at its top, however it was closed.
  if (visible !== wasVisible) {
    // Setting state while rendering makes React render again at once, before it draws the old
    // position. This update also ends the repetition: without it the condition would stay true and
    // React would render in a loop.
    setWasVisible(visible);
    // Runs on opening as well as on closing, so a position left over from an earlier visit can't
    // affect the scrims.
    setPosition('TOP');
  }

  // A scrim marks an edge with more content beyond it: at the top just the lower one shows, in the
  // middle both, and at the bottom just the upper one.
  return (
    <NutritionBottomSheet
      visible={visible}
      accessibilityLabel={props.name}
      onCloseTouch={props.onInfoModalClosed}
      showTopScrim={position !== 'TOP'}
      showBottomScrim={position !== 'BOTTOM'}
      contentContainerStyleOverride={styles.content}
      footer={
        <RivuzeButtonTextStandard
          testID={EATING_STYLE_SELECTION_BUTTON_TEST_ID}
          title={props.buttonTextOverride ?? getString('eating_style_selection_button_text')}
          onPress={props.onEatingStyleSelected}
          disabled={props.isLoading || props.isButtonDisabled}
        />
      }
    >
      <NutritionScrollingContainer onScrollEvent={setPosition}>
        <EatingStyleSummary
          name={props.name}
          description={props.description}
          imageUrl={props.imageUrl}
          summaryStyle={styles.inset}
          testID={SUMMARY_TEST_ID}
        />
        <EatingStyleDetails
          macroNutrientRatios={props.macroNutrientRatios}
          thingsToKnow={props.thingsToKnow}
          detailsStyle={[styles.inset, styles.details]}
          testID={DETAILS_TEST_ID}
        />
      </NutritionScrollingContainer>
    </NutritionBottomSheet>
  );
}

const { small, base, medium } = rivuzeSpacing;

/**
 * The sheet's own padding is zero, and the summary and the details each add the same inset. The
 * picture is centered within that inset, so it overflows equally to the left and right.
 */
const styles = StyleSheet.create({
  content: { padding: 0, backgroundColor: rivuzeColorsV2.coreWhite },
  inset: { paddingHorizontal: base },
  details: { paddingVertical: medium },
  // The picture is as wide as the window, so it extends beyond the sheet's margins on both sides.
  picture: { alignItems: 'center' },
  name: { ...rivuzeFontsV2.h3, marginTop: base, color: rivuzeColorsV2.brandText },
  description: { ...rivuzeFontsV2.base, marginTop: small, color: rivuzeColorsV2.coreDark },
});
