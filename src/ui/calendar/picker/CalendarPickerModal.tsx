import { type ReactNode, use, useEffect, useState } from 'react';
import { Animated, Easing, Modal, Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { useIsPageFocused } from '#core/navigation';
import { useReducedMotion } from '#ui/base';
import { IcoCancel } from '#ui/icons';
import { easeTo } from '#ui/layout';
import { platformLocalization } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { ToastOutlet } from '#ui/toasts';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeDurations,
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

const HIDDEN_OFFSET = 500;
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
  const { title, onCloseTouch } = props;
  const isPageInFront = useIsPageFocused();
  const visible = props.visible && isPageInFront;
  const insets = use(SafeAreaInsetsContext);
  const isCalm = useReducedMotion();
  const [offset] = useState(() => new Animated.Value(HIDDEN_OFFSET));

  useEffect(() => {
    const duration = isCalm ? 0 : rivuzeDurations.sheet;
    const slide = easeTo(offset, visible ? 0 : HIDDEN_OFFSET, duration, Easing.out(Easing.cubic));
    slide.start();
    return () => slide.stop();
  }, [offset, visible, isCalm]);

  return (
    <Modal
      visible={visible}
      animationType={isCalm ? 'fade' : 'slide'}
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={title}
      onRequestClose={onCloseTouch}
    >
      <View
        onAccessibilityEscape={onCloseTouch}
        style={[styles.screen, { paddingTop: insets?.top, paddingBottom: insets?.bottom }]}
      >
        <GradientHeader />
        <Animated.View style={[styles.fill, { transform: [{ translateY: offset }] }]}>
          <Header {...props} />
          {props.children}
        </Animated.View>
        <ToastOutlet />
      </View>
    </Modal>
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
      {/* Every day says its weekday itself. */}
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

const controlStyle = ({ pressed }: { pressed: boolean }) => [
  styles.control,
  pressed && styles.pressed,
];

const SIDE = { flex: 1, minWidth: rivuzeSpacing.huge + rivuzeSpacing.base };

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: rivuzeColorsV2.primaryBackground },
  fill: { flex: 1 },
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
