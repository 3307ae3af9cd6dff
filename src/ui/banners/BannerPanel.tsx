/*
 * Draws one banner as a row: an optional icon, the texts with an optional link, and a caret or
 * dismiss icon. The same press handlers go on the panel and on the button inside it, and both set
 * one pressed flag that tints the panel. The panel never hides itself: the dismiss icon calls
 * `close`, and the caller then stops rendering the banner.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { CaretIcon, IcoCancel } from '#ui/icons';
import { useTouchPause } from '#ui/layout';
import { commonStrings } from '#ui/strings';
import { LiveRegion, RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  fontsV2,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

import type { Banner } from './Banner';

/**
 * There is no matching space below, so two banners stacked in a list are 12 apart.
 */
const TOP_SPACE = 12;
const ICON_SIZE = rivuzeSpacing.base;
const ICON = { width: ICON_SIZE, height: ICON_SIZE, color: rivuzeColorsV2.brandText };

interface BannerPanelProps extends Banner {
  /**
   * `RivuzeBanner` remembers the closed ID here, while `RivuzeBannerList` removes the banner from
   * the store.
   */
  close: () => void;
  children?: ReactNode;
}

/**
 * The panel of a banner. A finger can press all of it. For keyboard and screen reader the button is
 * the link, or without one the text: if the whole panel were one button, they couldn't reach the
 * controls in it.
 */
export function BannerPanel(props: BannerPanelProps) {
  const { headerText, bodyText, actionText1, bannerIcon: LeadingIcon, onBannerPress } = props;
  // Kept here rather than inside a `Pressable`, because a press on the inner button has to tint
  // the outer panel.
  const [isPressed, setIsPressed] = useState(false);
  // If a handler comes or goes later, the component type changes and React mounts the panel's
  // content anew.
  const Area = onBannerPress ? Pressable : View;
  useTouchPause();

  // Without a handler this is undefined, and spreading it adds no props. The wrapper keeps the
  // press event from `onBannerPress`.
  const pressing = onBannerPress && {
    onPress: () => onBannerPress(),
    onPressIn: () => setIsPressed(true),
    onPressOut: () => setIsPressed(false),
  };
  const button = pressing && ({ ...pressing, role: 'button' } as const);

  const texts = (
    <>
      {headerText ? <RivuzeText style={styles.headerText}>{headerText}</RivuzeText> : null}
      <RivuzeText style={styles.bodyText}>{bodyText}</RivuzeText>
    </>
  );

  // The innermost pressable under a finger takes the press, so the link or the dismiss icon
  // doesn't run the panel's handler as well. `children` are inside the live region but outside the
  // inner button.
  return (
    <View
      style={[
        styles.bannerPaddingContainer,
        props.overrideBorderPaddingContainerStyle === 'no-horozontal-padding' &&
          styles.bannerPaddingContainerNoHorizontalPadding,
      ]}
    >
      <Area
        {...(pressing && { ...pressing, accessible: false, tabIndex: -1 })}
        testID={props.testID}
        style={[styles.bannerContainer, pressing && isPressed && styles.pressedPanel]}
      >
        {LeadingIcon && (
          <View style={styles.bannerIconWrapper}>
            <LeadingIcon {...ICON} />
          </View>
        )}
        <LiveRegion role={props.isTip ? undefined : 'status'} style={styles.textContainer}>
          {actionText1 ? (
            <>
              {texts}
              <Area {...button} style={styles.actionLink}>
                <RivuzeText style={styles.actionLinkText}>{actionText1}</RivuzeText>
              </Area>
            </>
          ) : (
            <Area {...button}>{texts}</Area>
          )}
          {props.children ? <View style={styles.addition}>{props.children}</View> : null}
        </LiveRegion>
        <TrailingIcon {...props} />
      </Area>
    </View>
  );
}

function TrailingIcon({ actionIconType, close, onDismiss }: BannerPanelProps) {
  if (actionIconType === 'caret') {
    return (
      <View style={[styles.actionIconsContainer, styles.caretIconContainer]}>
        <CaretIcon {...ICON} />
      </View>
    );
  }
  if (actionIconType !== 'dismiss') return null;

  // Closing comes first, so `onDismiss` finds the store of a list already without the banner. In
  // the other order, a banner that `onDismiss` posts again under the same ID would be removed
  // straight away.
  function dismiss() {
    close();
    onDismiss?.();
  }

  return (
    <View style={styles.actionIconsContainer}>
      <Pressable
        role="button"
        aria-label={commonStrings.getString('dismiss')}
        onPress={dismiss}
        style={({ pressed }) => [styles.dismissIconContainer, pressed && styles.pressedIcon]}
      >
        <IcoCancel {...ICON} />
      </Pressable>
    </View>
  );
}

const text = { ...rivuzeFontsV2.paragraphSmall, color: rivuzeColorsV2.brandText };
/** This moves an icon down to the first line of text. */
const ICON_DROP = rivuzeSpacing.micro;

/**
 * The dismiss button is placed absolutely, so its touch size doesn't make the row higher. Its
 * container therefore needs a width of its own to keep the text clear of the icon. The negative
 * offsets undo the panel's padding: `right` reaches the panel's edge, and `top` stays `ICON_DROP`
 * below it.
 */
const styles = StyleSheet.create({
  bannerPaddingContainer: {
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingTop: TOP_SPACE,
  },
  bannerPaddingContainerNoHorizontalPadding: { paddingHorizontal: 0 },
  bannerContainer: {
    flexDirection: 'row',
    padding: rivuzeSpacing.base,
    borderRadius: rivuzeSpacing.tiny,
    backgroundColor: rivuzeColorsV2.brand100,
  },
  pressedPanel: { backgroundColor: selectV2ColorFromKeyForMireoLite('brand150', 'brand250') },
  bannerIconWrapper: { width: ICON_SIZE, marginTop: ICON_DROP, marginRight: rivuzeSpacing.small },
  textContainer: { flex: 1 },
  headerText: { ...text, fontFamily: fontsV2.orlen.bold, paddingBottom: rivuzeSpacing.tiny },
  bodyText: text,
  actionLink: { alignSelf: 'flex-start', marginTop: rivuzeSpacing.base },
  actionLinkText: { ...text, fontFamily: fontsV2.orlen.bold, textDecorationLine: 'underline' },
  addition: { marginTop: rivuzeSpacing.small },
  actionIconsContainer: {
    alignItems: 'flex-end',
    width: rivuzeSpacing.medium,
    marginLeft: rivuzeSpacing.small,
  },
  caretIconContainer: { justifyContent: 'center' },
  // The button extends into the panel's corner, to be large enough for a finger.
  dismissIconContainer: {
    position: 'absolute',
    top: ICON_DROP - rivuzeSpacing.base,
    right: -rivuzeSpacing.base,
    alignItems: 'center',
    justifyContent: 'center',
    width: minTouchSize,
    height: minTouchSize,
  },
  pressedIcon: { opacity: disabledOpacity },
});
