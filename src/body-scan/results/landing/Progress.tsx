import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { RivuzeSectionHeaderShaded } from '#ui/headers';

import { MetricType, recordCountToDisplayOptions, VbcProgressChart } from '../../charts';
import { sendVbcUserInteractionEvent } from '../../common';
import type { VbcScans } from '../../history';
import { vbcLocalization } from '../../strings';

const LAST_OPTION = recordCountToDisplayOptions.length - 1;

interface ProgressProps {
  vbcScans: VbcScans;
  containerStyle?: StyleProp<ViewStyle>;
  chartsContainerStyle?: StyleProp<ViewStyle>;
  windowWidth: number;
  hasVbfScan: boolean;
}

/** Shows how the person's figures have changed. */
export function Progress(props: ProgressProps) {
  const [chartTypeOption, setChartTypeOption] = useState<MetricType>(MetricType.BodyFat);
  const [recordCountIndex, setRecordCountIndex] = useState(LAST_OPTION);

  function chooseRecordCount(index: number) {
    sendVbcUserInteractionEvent('vbc_progress_toggle_25days_5days');
    setRecordCountIndex(index);
  }

  function chooseChart(chartType: MetricType) {
    sendVbcUserInteractionEvent('vbc_progress_trends_chart_change_weight_fat');
    setChartTypeOption(chartType);
  }

  return (
    <View style={props.containerStyle}>
      <RivuzeSectionHeaderShaded
        title={vbcLocalization('vbc_progress_header')}
        options={recordCountToDisplayOptions.map((option) => option.stringRepresentation)}
        initialOptionIndex={LAST_OPTION}
        onOptionChanged={chooseRecordCount}
      />
      <VbcProgressChart
        vbcScans={props.vbcScans}
        chartTypeOption={chartTypeOption}
        onChartTypePress={chooseChart}
        recordCountToDisplayOption={
          recordCountToDisplayOptions[recordCountIndex] ?? recordCountToDisplayOptions[0]
        }
        containerStyle={props.chartsContainerStyle}
        windowWidth={props.windowWidth}
        hasVbfScan={props.hasVbfScan}
        showWhrBmiChart
        isProgressChart
      />
    </View>
  );
}
