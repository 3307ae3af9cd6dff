import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { usePfpDomain, type PFPDomainState } from '#fitness-plan';
import { isCachedPfpVersionAtLeast, isCachedPfpVersionBefore } from '#fitness-plan/base';
import {
  BodyIconColorable,
  DadeIntensityCalenderIcon,
  DadeIntensityTimerIcon,
  IntakeSummaryClockIcon,
  IntakeSummaryFlameIcon,
  PhotoPlanOverviewFemale,
} from '#fitness-plan/pictures';
import { getString, type PlanStringKey } from '#fitness-plan/strings';
import { usePerson } from '#platform/persons';
import type { Icon } from '#ui/icons';
import { usePageInsets } from '#ui/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  minTouchSize,
  rivuzeColorsV2 as colors,
  rivuzeFontsV2 as fonts,
  rivuzeSpacing as spacing,
} from '#ui/tokens';

import { BaseIntakePage } from '../../BaseIntakePage';
import { CloseButtonX } from '../../CloseButtonX';
import { PHOTO_ASPECT_RATIO } from '../../goals/goalPictures';
import type { IntakePageProps } from '../../IntakeFlowContext';
import { LightStatusBar } from '../LightStatusBar';
import { onFinishIntake } from './onFinishIntake';
import { PlanDurationInfoBottomSheet } from './PlanDurationInfoBottomSheet';
import {
  describePlan,
  getGoalBasedFourthLabelIcon,
  getGoalBasedFourthText,
  getGoalBasedPsText,
  getGoalOrNone,
  getSessionLength,
} from './summaryTexts';
import {
  replaceDynamicText,
  TextWithHighlight,
  type DynamicTextDictionary,
} from './TextWithHighlight';

interface LayoutProps {
  dynamicTextDictionary: DynamicTextDictionary;
  FourthLabelIcon: Icon;
  psTextAtBottom?: string;
  /** Ends the intake. */
  onClose: () => void;
}

interface LabelProps {
  icon: Icon;
  text: string;
  dictionary: DynamicTextDictionary;
  isLarge?: boolean;
}

const Label = ({ icon: Sign, text, dictionary, isLarge = false }: LabelProps) => (
  <View style={styles.label}>
    <View>
      <Sign width={ICON_SIZE} height={ICON_SIZE} color={isLarge ? colors.coreWhite : undefined} />
    </View>
    <TextWithHighlight
      text={text}
      replacements={dictionary}
      unhighlightedStyle={isLarge ? styles.largeText : styles.text}
      highlightedStyle={[isLarge ? styles.largeText : styles.text, styles.highlighted]}
      containerStyle={styles.labelText}
    />
  </View>
);

function useTitle(key: PlanStringKey, dictionary: DynamicTextDictionary): string {
  const [{ name }] = usePerson();
  return replaceDynamicText(getString(key, { name: name ?? 'you' }), dictionary);
}

function IntakeSummaryPageBeta2(props: LayoutProps) {
  const { dynamicTextDictionary: dictionary, FourthLabelIcon, psTextAtBottom, onClose } = props;
  const title = useTitle('intake_summary_title', dictionary);
  const [isSheetShown, setIsSheetShown] = useState(false);

  return (
    <>
      <BaseIntakePage
        imageSrc={PhotoPlanOverviewFemale}
        imageAspectRatio={PHOTO_ASPECT_RATIO}
        title={title}
        onPressTitleInfoIcon={() => setIsSheetShown(true)}
        actionButtonTextKey="intake_summary_bottom_button_before_beta3"
        onPressActionButton={onClose}
      >
        <RivuzeText style={styles.text}>
          {replaceDynamicText(getString('intake_summary_description'), dictionary)}
        </RivuzeText>
        <Label
          icon={DadeIntensityCalenderIcon}
          text={getString('intake_summary_first_label')}
          dictionary={dictionary}
        />
        <Label
          icon={DadeIntensityTimerIcon}
          text={getString('intake_summary_second_label')}
          dictionary={dictionary}
        />
        <Label
          icon={IntakeSummaryFlameIcon}
          text={getString('intake_summary_interactive_check_in_every_week')}
          dictionary={dictionary}
        />
        <Label icon={FourthLabelIcon} text="{GOAL_BASED_FOURTH_TEXT}" dictionary={dictionary} />
        {!!psTextAtBottom && <RivuzeText style={styles.psText}>{psTextAtBottom}</RivuzeText>}
      </BaseIntakePage>
      <PlanDurationInfoBottomSheet visible={isSheetShown} onClose={() => setIsSheetShown(false)} />
    </>
  );
}

function IntakeSummaryPageBeta1({ dynamicTextDictionary: dictionary, onClose }: LayoutProps) {
  const title = useTitle('intake_summary_title_old', dictionary);

  return (
    <BaseIntakePage
      imageSrc={PhotoPlanOverviewFemale}
      imageAspectRatio={PHOTO_ASPECT_RATIO}
      title={title}
      actionButtonTextKey="intake_summary_bottom_button_before_beta3"
      onPressActionButton={onClose}
    >
      <RivuzeText style={styles.text}>
        {replaceDynamicText(getString('intake_summary_description_old'), dictionary)}
      </RivuzeText>
      <OldLabels
        icons={[DadeIntensityCalenderIcon, DadeIntensityTimerIcon, BodyIconColorable]}
        dictionary={dictionary}
      />
    </BaseIntakePage>
  );
}

interface OldLabelsProps extends Pick<LabelProps, 'dictionary' | 'isLarge'> {
  icons: readonly [Icon, Icon, Icon];
}

const OldLabels = ({ icons: [first, second, third], ...label }: OldLabelsProps) => (
  <>
    <Label {...label} icon={first} text={getString('intake_summary_first_label')} />
    <Label {...label} icon={second} text={getString('intake_summary_second_label')} />
    <Label {...label} icon={third} text={getString('intake_summary_third_label')} />
  </>
);

function IntakeSummaryPageAlpha({ dynamicTextDictionary: dictionary, onClose }: LayoutProps) {
  const title = useTitle('intake_summary_title_old', dictionary);
  const { top, bottom } = usePageInsets();

  return (
    <View style={[styles.alphaPage, { paddingBottom: bottom + spacing.base }]}>
      <LightStatusBar />
      <ScrollView contentContainerStyle={[styles.alphaContent, { paddingTop: top + minTouchSize }]}>
        <RivuzeText accessibilityRole="header" style={styles.alphaTitle}>
          {title}
        </RivuzeText>
        <RivuzeText style={styles.alphaText}>
          {replaceDynamicText(getString('intake_summary_description_old'), dictionary)}
        </RivuzeText>
        <OldLabels
          isLarge
          icons={[DadeIntensityCalenderIcon, DadeIntensityTimerIcon, IntakeSummaryClockIcon]}
          dictionary={dictionary}
        />
      </ScrollView>
      <RivuzeDefaultButton
        title={getString('intake_summary_bottom_button_before_beta3')}
        testID="intake-bottom-button"
        onPress={onClose}
      />
      <CloseButtonX onClose={onClose} />
    </View>
  );
}

const describe = (plan: PFPDomainState) => ({
  dynamicTextDictionary: {
    ...describePlan(plan),
    'session length': getSessionLength(plan),
    GOAL_BASED_FOURTH_TEXT: getGoalBasedFourthText(plan),
  },
  FourthLabelIcon: getGoalBasedFourthLabelIcon(getGoalOrNone(plan)),
  psTextAtBottom: getGoalBasedPsText(plan),
});

export function IntakeSummaryPageBeforeBeta3({
  isEditingPlan,
}: Pick<IntakePageProps, 'isEditingPlan'>) {
  const page = usePageHandle();
  const plan = usePfpDomain((state) => state);
  const props = {
    // What is missing is reported once.
    ...useMemo(() => describe(plan), [plan]),
    onClose: () => void onFinishIntake({ isEditingPlan, enhancePlan: false }, page),
  };
  if (isCachedPfpVersionAtLeast('BETA 2')) return <IntakeSummaryPageBeta2 {...props} />;
  if (isCachedPfpVersionBefore('BETA 1')) return <IntakeSummaryPageAlpha {...props} />;
  return <IntakeSummaryPageBeta1 {...props} />;
}

const ICON_SIZE = 20;

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  labelText: { flexShrink: 1 },
  text: { ...fonts.base, color: colors.core800 },
  largeText: { ...fonts.h4, color: colors.coreWhite },
  highlighted: { fontFamily: fontsV2.orlen.bold },
  psText: { ...fonts.tiny, color: colors.core800, textAlign: 'center' },
  alphaPage: {
    flex: 1,
    paddingHorizontal: spacing.outsideGutter,
    backgroundColor: colors.coreDark,
  },
  alphaContent: { flexGrow: 1, gap: spacing.medium, paddingBottom: spacing.medium },
  alphaTitle: { ...fonts.h2, color: colors.coreWhite },
  alphaText: { ...fonts.base, color: colors.coreWhite },
});
