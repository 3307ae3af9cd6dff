import { useContext, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconInfoColorable } from '#fitness-plan/pictures';
import { ScrollAboveButtons } from '#fitness-plan/questionnaires';
import { getString, type PlanStringKey } from '#fitness-plan/strings';
import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeSmallImageButton } from '#ui/buttons';
import type { Picture } from '#ui/icons';
import { usePageInsets } from '#ui/pages';
import { RivuzeDefaultButton, RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import {
  rivuzeColorsV2 as colors,
  rivuzeFontsV2 as fonts,
  rivuzeSpacing as spacing,
} from '#ui/tokens';

import { CloseButtonX } from './CloseButtonX';
import { ChangeAnswersContext } from './IntakeFlowContext';

interface BaseIntakePageProps {
  /** One of the plan's photos. */
  imageSrc: Picture;
  /** The picture's width divided by its height. */
  imageAspectRatio: number;
  title?: string;
  /** A headline on the picture instead of the title, with `body` under it. */
  headlineText?: string;
  body?: ReactNode;
  onHeadlineInfoIconPress?: () => void;
  onPressTitleInfoIcon?: () => void;
  /** How far the content overlaps the picture, as a negative number. */
  contentOffset?: number;
  /** The button's text. Without it there is no button. */
  actionButtonTextKey?: PlanStringKey;
  onPressActionButton?: () => void;
  /** Disables the button while there is nothing to go on with. */
  isActionDisabled?: boolean;
  secondaryButtonTextKey?: PlanStringKey;
  onPressSecondaryButton?: () => void;
  /** Closes the page. Without it, the page can't be closed. */
  onClose?: () => void;
  children?: ReactNode;
}

function TextWithInfo(props: {
  text: string;
  isOnPicture?: boolean;
  onPressInfo: (() => void) | undefined;
}) {
  const color = props.isOnPicture ? colors.coreWhite : colors.brand700;
  return (
    <View style={styles.textWithInfo}>
      <RivuzeText
        accessibilityRole="header"
        autoAccessibilityFocus
        style={[styles.title, { color }]}
      >
        {props.text}
      </RivuzeText>
      {props.onPressInfo && (
        <RivuzeSmallImageButton
          accessibilityLabel={getString('intake_more_information')}
          onPress={props.onPressInfo}
          wrapperStyle={styles.info}
        >
          <IconInfoColorable width={20} color={colors.brand700} />
        </RivuzeSmallImageButton>
      )}
    </View>
  );
}

/** The layout of the intake's pages: a picture, a text and a button. */
export function BaseIntakePage(props: BaseIntakePageProps) {
  const { imageSrc: Photo, headlineText, title } = props;
  const { actionButtonTextKey, secondaryButtonTextKey } = props;
  const changeAnswers = useContext(ChangeAnswersContext);
  const { top, bottom } = usePageInsets();
  const window = useSafeWindowDimensions();
  const [onPictureHeight, setOnPictureHeight] = useState(0);
  const usualHeight = Math.min(
    window.width / props.imageAspectRatio,
    window.height * HIGHEST_IMAGE,
  );
  // Long words on the picture make it higher, so that they stay on its dark ground.
  const maxHeight = Math.max(usualHeight, onPictureHeight / DARK_GROUND);
  const minHeight = headlineText === undefined ? top + LOWEST_IMAGE : maxHeight;

  return (
    <View style={styles.page}>
      <ScrollAboveButtons>
        <View style={[styles.image, { minHeight, maxHeight }]}>
          <View style={StyleSheet.absoluteFill}>
            <Photo width="100%" height="100%" preserveAspectRatio="xMidYMid slice" />
          </View>
          <View
            style={[styles.onPicture, { paddingBottom: spacing.base - (props.contentOffset ?? 0) }]}
            onLayout={({ nativeEvent }) => setOnPictureHeight(nativeEvent.layout.height)}
          >
            {headlineText !== undefined && (
              <TextWithInfo
                isOnPicture
                text={headlineText}
                onPressInfo={props.onHeadlineInfoIconPress}
              />
            )}
            {props.body}
          </View>
        </View>
        <View style={[styles.content, { marginTop: props.contentOffset }]}>
          {title !== undefined && (
            <TextWithInfo text={title} onPressInfo={props.onPressTitleInfoIcon} />
          )}
          {props.children}
        </View>
      </ScrollAboveButtons>

      <View style={[styles.footer, { paddingBottom: bottom + spacing.base }]}>
        {actionButtonTextKey && (
          <RivuzeDefaultButton
            style="primary"
            title={getString(actionButtonTextKey)}
            disabled={props.isActionDisabled}
            onPress={props.onPressActionButton}
          />
        )}
        {secondaryButtonTextKey && (
          <RivuzeLinkButton
            isStacked
            text={getString(secondaryButtonTextKey)}
            onPress={props.onPressSecondaryButton}
          />
        )}
        {changeAnswers && (
          <RivuzeLinkButton
            isStacked
            type="secondary"
            size="small"
            text={getString('intake_change_answers')}
            onPress={changeAnswers}
          />
        )}
      </View>
      {props.onClose && <CloseButtonX isDark onClose={props.onClose} />}
    </View>
  );
}

/** The picture's largest share of the window, so that the page's text fits too. */
const HIGHEST_IMAGE = 0.55;
/**
 * The picture's least height below the status bar. On small phones it makes room for the page's
 * choices.
 */
const LOWEST_IMAGE = 88;
/** The share of each photo, from the bottom, on which words are legible. */
const DARK_GROUND = 0.45;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.coreWhite },
  image: { flexGrow: 1, justifyContent: 'flex-end' },
  onPicture: {
    alignItems: 'center',
    gap: spacing.small,
    paddingHorizontal: spacing.outsideGutter,
  },
  content: {
    gap: spacing.base,
    paddingTop: spacing.medium,
    paddingBottom: spacing.small,
    paddingHorizontal: spacing.outsideGutter,
  },
  textWithInfo: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { ...fonts.h3, flexShrink: 1, textAlign: 'center' },
  info: { marginLeft: spacing.small },
  footer: {
    paddingTop: spacing.small,
    paddingHorizontal: spacing.outsideGutter,
  },
});
