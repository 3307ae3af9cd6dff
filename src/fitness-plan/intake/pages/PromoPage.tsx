import { StyleSheet, View } from 'react-native';

import { PhotoPromoPage } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { IcoCancelCore, IcoDoneWhite } from '#ui/icons';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  rivuzeColorsV2 as colors,
  rivuzeFontsV2 as fonts,
  rivuzeSpacing as spacing,
} from '#ui/tokens';

import { BaseIntakePage } from '../BaseIntakePage';
import { SplitParagraphs } from './SplitParagraphs';

/** The type of measurement. These words are part of the texts' keys. */
export type ScanType = 'body_scan' | 'movement';

const PROMO_IMAGE_WIDTH = 375;
const PROMO_IMAGE_HEIGHT = 227;

interface Line {
  text: string;
  /** Whether plans without a measurement have this too. */
  isForAll?: boolean;
}

const linesOf = (scanType: ScanType): Line[] => [
  { text: getString('intake_pre_assessment_promo_table_line_1') },
  { text: getString(`intake_pre_${scanType}_promo_table_line_2`) },
  { text: getString(`intake_pre_${scanType}_promo_table_line_3`) },
  { text: getString(`intake_pre_${scanType}_promo_table_line_4`) },
  { text: getString('intake_pre_assessment_promo_table_line_5'), isForAll: true },
  { text: getString('intake_pre_assessment_promo_table_line_6'), isForAll: true },
];

const Mark = ({ isThere }: { isThere: boolean }) => (
  <View style={styles.mark}>
    {isThere ? (
      <IcoDoneWhite width={MARK_SIZE} height={MARK_SIZE} color={colors.brand600} />
    ) : (
      <IcoCancelCore width={MARK_SIZE} height={MARK_SIZE} />
    )}
  </View>
);

type PromoTableProps = Pick<PromoPageProps, 'scanType' | 'isMeasurementNeeded'>;

/** Compares plans with and without a measurement, if both exist. */
function PromoTable({ scanType, isMeasurementNeeded }: PromoTableProps) {
  const withScan = getString(`intake_pre_${scanType}_promo_table_header_2`);
  const without = !isMeasurementNeeded && getString(`intake_pre_${scanType}_promo_table_header_3`);

  return (
    <View style={styles.table}>
      <View style={styles.line}>
        <RivuzeText style={[styles.text, styles.header]}>
          {getString('intake_pre_assessment_promo_table_header_1')}
        </RivuzeText>
        <RivuzeText style={[styles.column, styles.header]}>{withScan}</RivuzeText>
        {without && <RivuzeText style={[styles.column, styles.header]}>{without}</RivuzeText>}
      </View>
      {linesOf(scanType).map(({ text, isForAll = false }, index) => (
        <View
          key={text}
          accessible
          // The check marks are only visible, so this describes them to screen readers.
          accessibilityLabel={`${text}: ${isForAll && without ? `${withScan}, ${without}` : withScan}`}
          style={[styles.line, index > 0 && styles.separated]}
        >
          <RivuzeText style={styles.text}>{text}</RivuzeText>
          <Mark isThere />
          {without && <Mark isThere={isForAll} />}
        </View>
      ))}
    </View>
  );
}

export interface PromoPageProps {
  scanType: ScanType;
  /** Whether there's no plan without a measurement. People who decline it leave the intake. */
  isMeasurementNeeded?: boolean;
  onClose: () => void;
  onOpenAssessment: () => void;
  onPressContinueWithoutAssessment: () => void;
}

/** Invites people without a recent measurement. */
export const PromoPage = (props: PromoPageProps) => (
  <BaseIntakePage
    imageSrc={PhotoPromoPage}
    imageAspectRatio={PROMO_IMAGE_WIDTH / PROMO_IMAGE_HEIGHT}
    title={getString(`intake_pre_${props.scanType}_promo_title`)}
    onClose={props.onClose}
    actionButtonTextKey={`intake_pre_${props.scanType}_take_assessment`}
    onPressActionButton={props.onOpenAssessment}
    secondaryButtonTextKey={
      props.isMeasurementNeeded
        ? 'intake_intro_later'
        : `intake_pre_${props.scanType}_start_without`
    }
    onPressSecondaryButton={props.onPressContinueWithoutAssessment}
  >
    <PromoTable scanType={props.scanType} isMeasurementNeeded={props.isMeasurementNeeded} />
  </BaseIntakePage>
);

interface PromoPageBottomSheetProps {
  visible: boolean;
  onCloseTouch: () => void;
  scanType?: ScanType;
  onPressPrimaryButton: () => void;
}

/** For people who go on without a measurement: says that they can still take it later. */
export const PromoPageBottomSheet = (props: PromoPageBottomSheetProps) => (
  <RivuzeBottomSheet visible={props.visible} dismissible={false} onCloseTouch={props.onCloseTouch}>
    <View style={styles.sheet}>
      {props.scanType && (
        <SplitParagraphs
          multiLineText={getString(`intake_pre_${props.scanType}_change_your_mind_modal`)}
        />
      )}
      <RivuzeDefaultButton
        style="primary"
        title={getString('intake_pre_scan_body_got_it')}
        testID="got-it-modal"
        onPress={props.onPressPrimaryButton}
      />
    </View>
  </RivuzeBottomSheet>
);

const MARK_SIZE = 16;

const styles = StyleSheet.create({
  table: {
    paddingHorizontal: spacing.base,
    borderWidth: 1,
    borderColor: colors.core300,
    borderRadius: 12,
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    paddingVertical: spacing.small,
  },
  separated: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.core300 },
  text: { ...fonts.small, flex: 2, color: colors.core800 },
  column: { ...fonts.small, flex: 1, textAlign: 'center' },
  header: { fontFamily: fontsV2.orlen.bold, color: colors.coreDark },
  mark: { flex: 1, alignItems: 'center' },
  sheet: { gap: spacing.medium },
});
