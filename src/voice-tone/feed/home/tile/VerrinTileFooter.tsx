import { useEffect } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { createLogger } from '#platform/utilities';
import {
  createNumberLockupFormatPropsCount,
  createNumberLockupFormatPropsEmpty,
  RivuzeNumberLockup,
  type ValueUnitPair,
} from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import {
  getDarkPEBinColor,
  getTimeValueUnitPair,
  type VbmDailyAggregation,
  type VbmNotableMoment,
} from '../../../data/records';
import { vbmL10n } from '../../../strings';

const log = createLogger('VerrinTileFooter');

interface TileMetaData {
  title: string;
  valueUnitPair: ValueUnitPair;
  /** The style of value and unit. */
  style?: StyleProp<TextStyle>;
}

function TileMetaDataColumn({ title, valueUnitPair, style }: TileMetaData) {
  return (
    <View style={styles.column}>
      <RivuzeText numberOfLines={2} style={styles.title}>
        {title}
      </RivuzeText>
      <RivuzeNumberLockup
        size="base"
        valueUnitPairs={[valueUnitPair]}
        valueTextStyle={style}
        unitTextStyle={style}
      />
    </View>
  );
}

function tellLatest(latest: VbmNotableMoment | undefined): Omit<TileMetaData, 'title'> {
  if (!latest) return { valueUnitPair: createNumberLockupFormatPropsEmpty().valueUnitPairs[0] };
  const { time, timeSuffix } = getTimeValueUnitPair(latest.startTime, 'h:mm');
  return {
    valueUnitPair: { value: time, unit: timeSuffix },
    style: { color: getDarkPEBinColor(latest.segmentPEBin) },
  };
}

function Invitation({ text, testID }: { text: string; testID: string }) {
  return (
    <View testID={testID} style={styles.row}>
      <RivuzeText testID={`${testID}-text`} style={styles.link}>
        {text}
      </RivuzeText>
    </View>
  );
}

interface VerrinTileFooterProps {
  dailyAggregation?: VbmDailyAggregation;
  enrollmentStatus: boolean | null;
  hasVbmSessions: boolean | null;
}

/**
 * The tile's lower part: the day's notable moments, or an invitation to enroll. Empty while the
 * status isn't known.
 */
export function VerrinTileFooter({
  dailyAggregation: { notableMoments = [] } = {},
  enrollmentStatus,
  hasVbmSessions,
}: VerrinTileFooterProps) {
  const isInvited = enrollmentStatus === false && hasVbmSessions !== null;
  useEffect(() => {
    if (!isInvited) return;
    log.info(`enrollmentStatus: ${enrollmentStatus}, hasVbmSessions: ${hasVbmSessions}`);
  }, [isInvited, enrollmentStatus, hasVbmSessions]);

  if (isInvited) {
    return hasVbmSessions ? (
      <Invitation
        text={vbmL10n.getString('vbm_tile_start_update')}
        testID="vbm-tile-start-update"
      />
    ) : (
      <Invitation text={vbmL10n.getString('vbm_tile_learn_more')} testID="vbm-tile-learn-more" />
    );
  }
  if (!enrollmentStatus) return null;

  const latest = notableMoments.at(-1);
  const count = latest
    ? createNumberLockupFormatPropsCount(notableMoments.length)
    : createNumberLockupFormatPropsEmpty();
  return (
    <View testID="tile-metadata-container" style={styles.row}>
      <TileMetaDataColumn
        title={vbmL10n.getString('vbm_tile_left_meta_data_header')}
        valueUnitPair={count.valueUnitPairs[0]}
      />
      <TileMetaDataColumn
        title={vbmL10n.getString('vbm_tile_right_meta_data_header')}
        {...tellLatest(latest)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: rivuzeSpacing.tiny },
  title: {
    ...rivuzeFontsV2.capsTiny,
    color: rivuzeColorsV2.secondaryText,
    textAlign: 'center',
  },
  link: rivuzeFontsV2.cardLink,
});
