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
import { getString } from '#fitness-plan/strings';
import { usePerson } from '#platform/persons';
import type { Icon } from '#ui/icons';
import { LightStatusBar, usePageInsets } from '#ui/pages';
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
import { TextWithHighlight } from './TextWithHighlight';

type PlanTexts = ReturnType<typeof describePlan> & { sessionLength: string };

interface LayoutProps {
  texts: PlanTexts;
  /** What the plan should change. Empty if nobody knows. */
  fourthText: string;
  FourthLabelIcon: Icon;
  psTextAtBottom?: string;
  /** Ends the intake. */
  onClose: () => void;
}

interface LabelProps {
  icon: Icon;
  text: string;
  isLarge?: boolean;
}

const Label = ({ icon: Sign, text, isLarge = false }: LabelProps) => (
  <View style={styles.label}>
    <View>
      <Sign width={ICON_SIZE} height={ICON_SIZE} color={isLarge ? colors.coreWhite : undefined} />
    </View>
    <TextWithHighlight
      text={text}
      unhighlightedStyle={isLarge ? styles.largeText : styles.text}
      highlightedStyle={[isLarge ? styles.largeText : styles.text, styles.highlighted]}
      containerStyle={styles.labelText}
    />
  </View>
);

function useTitle(key: 'intake_summary_title' | 'intake_summary_title_old', goal: string): string {
  const [{ name }] = usePerson();
  return getString(key, { name: name ?? 'you', goal });
}

function IntakeSummaryPageBeta2(props: LayoutProps) {
  const { texts, fourthText, FourthLabelIcon, psTextAtBottom, onClose } = props;
  const title = useTitle('intake_summary_title', texts.goal);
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
          {getString('intake_summary_description', texts)}
        </RivuzeText>
        <Label
          icon={DadeIntensityCalenderIcon}
          text={getString('intake_summary_first_label', texts)}
        />
        <Label
          icon={DadeIntensityTimerIcon}
          text={getString('intake_summary_second_label', texts)}
        />
        <Label
          icon={IntakeSummaryFlameIcon}
          text={getString('intake_summary_interactive_check_in_every_week')}
        />
        {!!fourthText && <Label icon={FourthLabelIcon} text={fourthText} />}
        {!!psTextAtBottom && <RivuzeText style={styles.psText}>{psTextAtBottom}</RivuzeText>}
      </BaseIntakePage>
      <PlanDurationInfoBottomSheet visible={isSheetShown} onClose={() => setIsSheetShown(false)} />
    </>
  );
}

function IntakeSummaryPageBeta1({ texts, onClose }: LayoutProps) {
  const title = useTitle('intake_summary_title_old', texts.goal);

  return (
    <BaseIntakePage
      imageSrc={PhotoPlanOverviewFemale}
      imageAspectRatio={PHOTO_ASPECT_RATIO}
      title={title}
      actionButtonTextKey="intake_summary_bottom_button_before_beta3"
      onPressActionButton={onClose}
    >
      <RivuzeText style={styles.text}>
        {getString('intake_summary_description_old', texts)}
      </RivuzeText>
      <OldLabels
        icons={[DadeIntensityCalenderIcon, DadeIntensityTimerIcon, BodyIconColorable]}
        texts={texts}
      />
    </BaseIntakePage>
  );
}

interface OldLabelsProps {
  icons: readonly [Icon, Icon, Icon];
  texts: PlanTexts;
  isLarge?: boolean;
}

const OldLabels = ({ icons: [first, second, third], isLarge, texts }: OldLabelsProps) => (
  <>
    <Label isLarge={isLarge} icon={first} text={getString('intake_summary_first_label', texts)} />
    <Label isLarge={isLarge} icon={second} text={getString('intake_summary_second_label', texts)} />
    <Label isLarge={isLarge} icon={third} text={getString('intake_summary_third_label')} />
  </>
);

function IntakeSummaryPageAlpha({ texts, onClose }: LayoutProps) {
  const title = useTitle('intake_summary_title_old', texts.goal);
  const { top, bottom } = usePageInsets();

  return (
    <View style={[styles.alphaPage, { paddingBottom: bottom + spacing.base }]}>
      <LightStatusBar />
      <ScrollView contentContainerStyle={[styles.alphaContent, { paddingTop: top + minTouchSize }]}>
        <RivuzeText accessibilityRole="header" autoAccessibilityFocus style={styles.alphaTitle}>
          {title}
        </RivuzeText>
        <RivuzeText style={styles.alphaText}>
          {getString('intake_summary_description_old', texts)}
        </RivuzeText>
        <OldLabels
          isLarge
          icons={[DadeIntensityCalenderIcon, DadeIntensityTimerIcon, IntakeSummaryClockIcon]}
          texts={texts}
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
  texts: { ...describePlan(plan), sessionLength: getSessionLength(plan) },
  fourthText: getGoalBasedFourthText(plan),
  FourthLabelIcon: getGoalBasedFourthLabelIcon(getGoalOrNone(plan)),
  psTextAtBottom: getGoalBasedPsText(plan),
});

export function IntakeSummaryPageBeforeBeta3({
  isEditingPlan,
}: Pick<IntakePageProps, 'isEditingPlan'>) {
  const page = usePageHandle();
  const plan = usePfpDomain((state) => state);
  const props = {
    // The texts are memoized, so that missing values are reported only once.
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
