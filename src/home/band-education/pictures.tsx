import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right';
import BatteryCharging from 'lucide-react-native/icons/battery-charging';
import BellRing from 'lucide-react-native/icons/bell-ring';
import Droplet from 'lucide-react-native/icons/droplet';
import Dumbbell from 'lucide-react-native/icons/dumbbell';
import Hand from 'lucide-react-native/icons/hand';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import Moon from 'lucide-react-native/icons/moon';
import Pointer from 'lucide-react-native/icons/pointer';
import Ruler from 'lucide-react-native/icons/ruler';
import Sun from 'lucide-react-native/icons/sun';
import Timer from 'lucide-react-native/icons/timer';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';

import { pictureTones, QzvSettings, wrapSvgWithColor, type PictureTones } from '#ui/icons';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

const { band, activity, night, mind, body, food } = pictureTones;

const SIGN_SIZE = 32;

/** The band, and a sign of the subject. It fills its box, and leaves the middle to a play button. */
function createStill(drawing: ComponentType<SvgProps>, tones: PictureTones): ComponentType {
  const Sign = wrapSvgWithColor(drawing, tones === night ? tones.accent : tones.dark);

  return function Still() {
    return (
      <View style={styles.ground}>
        <View style={styles.band}>
          <QzvSettings width="100%" height="100%" />
        </View>
        <View
          style={[styles.disc, { backgroundColor: tones === band ? tones.shadow : tones.disc }]}
        >
          <Sign width={SIGN_SIZE} height={SIGN_SIZE} />
        </View>
      </View>
    );
  };
}

export const howToWear = createStill(Ruler, band);
export const howToScheduleNightMode = createStill(Moon, night);
export const howToReplaceOrRemoveBand = createStill(ArrowLeftRight, body);
export const howToCharge = createStill(BatteryCharging, food);
export const howToCheckOxygenLevel = createStill(Droplet, activity);
export const howToNavigateScreen = createStill(Pointer, mind);
export const howToAdjustBrightness = createStill(Sun, food);
export const howToEnableOrDisableRaiseToWake = createStill(Hand, band);
export const howToStartOrEndWorkout = createStill(Dumbbell, activity);
export const howToSetTimersAndAlarms = createStill(Timer, night);
export const howToSetMovementReminders = createStill(BellRing, body);

const Message = wrapSvgWithColor(MessageSquareText, band.main);

/** The band beside a message that has just come in. It fills its box. */
export function AccessoryTextMessages() {
  return (
    <View style={[styles.ground, styles.together]}>
      <View style={styles.band}>
        <QzvSettings width="100%" height="100%" />
      </View>
      <View style={styles.bubble}>
        <Message width={SIGN_SIZE} height={SIGN_SIZE} />
        <View style={styles.lines}>
          <View style={styles.line} />
          <View style={[styles.line, styles.lastLine]} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: {
    position: 'absolute',
    inset: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: band.disc,
  },
  together: { justifyContent: 'center' },
  band: { width: '42%', aspectRatio: 1 },
  disc: {
    width: '21%',
    aspectRatio: 1,
    marginRight: '9%',
    borderRadius: '50%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  bubble: {
    width: '42%',
    marginRight: '8%',
    padding: rivuzeSpacing.base,
    gap: rivuzeSpacing.small,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: rivuzeSpacing.base,
    borderBottomLeftRadius: 0,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  lines: { flex: 1, gap: rivuzeSpacing.small },
  line: {
    height: rivuzeSpacing.small,
    borderRadius: rivuzeSpacing.tiny,
    backgroundColor: band.shadow,
  },
  lastLine: { width: '60%' },
});
