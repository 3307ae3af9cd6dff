/*
 * Draws the calendar's full-screen window: a gradient, a header with two controls and the weekday
 * names, and then the children. It holds no state; the caller controls `visible` and gets a
 * callback for each control. SheetWindow supplies the motion style, and its own request to close
 * leads to the same callback as the close button.
 */
import { type ReactNode, use } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { IcoCancel } from '#ui/icons';
import { SheetWindow } from '#ui/sheets';
import { platformLocalization } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { getString } from '../strings';
import { GradientHeader } from './GradientHeader';

interface CalendarPickerModalProps {
  visible: boolean;
  title: string;
  scrollBackText: string;
  onScrollBackTextTouch: () => void;
  onCloseTouch: () => void;
  children: ReactNode;
}

/**
 * Monday comes first, and the order must match the columns of the weeks below. Each name also
 * completes a string key, as in `rivuze_weekday_abbreviation_monday`.
 */
const WEEKDAYS = [
  'monday',
  'tuesday',
  'wednesday',
  'thursday',
  'friday',
  'saturday',
  'sunday',
] as const;

export function CalendarPickerModal(props: CalendarPickerModalProps) {
  const { visible, title, onCloseTouch } = props;
  // The context is null without a provider, where useSafeAreaInsets would throw. The paddings are
  // then undefined and add nothing.
  const insets = use(SafeAreaInsetsContext);
  const margins = { paddingTop: insets?.top, paddingBottom: insets?.bottom };

  // GradientHeader comes first so that the header and the list are painted over it.
  return (
    <SheetWindow visible={visible} accessibilityLabel={title} onRequestClose={onCloseTouch}>
      {(motion) => (
        <Animated.View style={[styles.screen, margins, motion.card]}>
          <GradientHeader />
          <Header {...props} />
          {props.children}
        </Animated.View>
      )}
    </SheetWindow>
  );
}

function Header(props: CalendarPickerModalProps) {
  return (
    <View style={styles.header}>
      <View style={styles.bar}>
        <View style={styles.left}>
          <Pressable role="button" onPress={props.onScrollBackTextTouch} style={controlStyle}>
            <RivuzeText numberOfLines={1} style={rivuzeFontsV2.linkSmall}>
              {props.scrollBackText}
            </RivuzeText>
          </Pressable>
        </View>
        <RivuzeText role="heading" numberOfLines={1} style={styles.title}>
          {props.title}
        </RivuzeText>
        <View style={styles.right}>
          <Pressable
            role="button"
            aria-label={getString('close_calendar')}
            onPress={props.onCloseTouch}
            style={controlStyle}
          >
            <IcoCancel color={rivuzeColorsV2.brand600} />
          </Pressable>
        </View>
      </View>
      {/*
       * This row is hidden from screen readers, because every day's label includes its weekday.
       */}
      <View aria-hidden style={styles.weekdays}>
        {WEEKDAYS.map((weekday) => (
          <RivuzeText key={weekday} style={styles.weekday}>
            {platformLocalization.getString(`rivuze_weekday_abbreviation_${weekday}`)}
          </RivuzeText>
        ))}
      </View>
    </View>
  );
}

/**
 * Shared by both header controls. Pressable calls it with the current pressed state, so the
 * control fades during a touch.
 */
const controlStyle = ({ pressed }: { pressed: boolean }) => [
  styles.control,
  pressed && styles.pressed,
];

/**
 * Both sides grow equally from zero, which keeps the title centered even when the text on the left
 * is wider than the close icon. A long title shrinks instead of pushing them below `minWidth`.
 */
const SIDE = { flex: 1, minWidth: rivuzeSpacing.huge + rivuzeSpacing.base };

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: rivuzeColorsV2.primaryBackground },
  header: {
    gap: rivuzeSpacing.medium,
    padding: rivuzeSpacing.base,
    paddingTop: rivuzeSpacing.tiny,
  },
  bar: { flexDirection: 'row', alignItems: 'center' },
  left: { ...SIDE, alignItems: 'flex-start' },
  right: { ...SIDE, alignItems: 'flex-end' },
  control: {
    justifyContent: 'center',
    maxWidth: '100%',
    minHeight: minTouchSize,
    paddingHorizontal: rivuzeSpacing.base,
  },
  pressed: { opacity: disabledOpacity },
  title: { ...rivuzeFontsV2.capsMedium, flexShrink: 1, color: rivuzeColorsV2.brandText },
  weekdays: { flexDirection: 'row' },
  weekday: { ...rivuzeFontsV2.h6, flex: 1, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
