import Calendar from 'lucide-react-native/icons/calendar';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import ChartLine from 'lucide-react-native/icons/chart-line';
import Clock from 'lucide-react-native/icons/clock';
import Flame from 'lucide-react-native/icons/flame';
import Heart from 'lucide-react-native/icons/heart';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import Info from 'lucide-react-native/icons/info';
import PersonStanding from 'lucide-react-native/icons/person-standing';
import Target from 'lucide-react-native/icons/target';
import Timer from 'lucide-react-native/icons/timer';
import TrendingDown from 'lucide-react-native/icons/trending-down';
import TrendingUp from 'lucide-react-native/icons/trending-up';

import { SHAPES } from '#activity/pictures';
import { wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2 as colors, subjectColors } from '#ui/tokens';

import { BodyInCamera, BodyOnScale } from './lineDrawings';

export const PFPIconBlack = wrapSvgWithColor(CalendarCheck, colors.coreDark);
export const PFPIconTropical300 = wrapSvgWithColor(CalendarCheck, colors.tropical300);

// Icons of measurements, for a light ground. A dumbbell would mean strength beside the workouts.
export const BodyCamera = wrapSvgWithColor(BodyInCamera, subjectColors.body);
export const BodyCameraWhite = wrapSvgWithColor(BodyInCamera, colors.coreWhite);
export const BodyMWE = wrapSvgWithColor(BodyOnScale, subjectColors.body);
export const IconMovement = wrapSvgWithColor(SHAPES.stretch, subjectColors.movement);
export const HeartRate = wrapSvgWithColor(Heart, subjectColors.heart);

// Icons of goals and their figures. All take a `color`.
export const BodyIconColorable = wrapSvgWithColor(PersonStanding, colors.coreDark);
export const IconMobilityDark = wrapSvgWithColor(SHAPES.stretch, colors.coreDark);
export const DadeResultsHeartRateIconBeta = wrapSvgWithColor(Heart, colors.coreDark);
export const GoalIcon = wrapSvgWithColor(Target, colors.coreDark);
export const DataIcon = wrapSvgWithColor(ChartLine, colors.coreDark);
export const IconInfoColorable = wrapSvgWithColor(Info, colors.coreDark);

// Icons of a plan's details.
export const DadeIntensityCalenderIcon = wrapSvgWithColor(Calendar, colors.brand700);
export const DadeIntensityTimerIcon = wrapSvgWithColor(Timer, colors.brand700);
export const IntakeSummaryClockIcon = wrapSvgWithColor(Clock, colors.brand700);
export const IntakeSummaryFlameIcon = wrapSvgWithColor(Flame, colors.brand700);
// For some goals the figure should fall, so neither arrow has a color that judges.
export const DadeIntensityTrendUp = wrapSvgWithColor(TrendingUp, colors.core800);
export const DadeIntensityTrendDown = wrapSvgWithColor(TrendingDown, colors.core800);

// Icons of kinds of workouts.
export const FitnessYogaIcon = wrapSvgWithColor(SHAPES.yoga, subjectColors.activity);
export const FitnessCardioIcon = wrapSvgWithColor(HeartPulse, subjectColors.activity);
export const FitnessHIITIcon = wrapSvgWithColor(SHAPES.hiit, subjectColors.activity);
export const FitnessWeightsIcon = wrapSvgWithColor(SHAPES.weightlifting, subjectColors.activity);
export const FitnessMobilityIcon = wrapSvgWithColor(SHAPES.stretch, subjectColors.activity);
export const FitnessRunningIcon = wrapSvgWithColor(SHAPES.run, subjectColors.activity);
export const FitnessGenericIcon = wrapSvgWithColor(SHAPES.generic, subjectColors.activity);
