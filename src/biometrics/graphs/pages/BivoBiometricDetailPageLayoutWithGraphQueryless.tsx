import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SourcePoint } from '#biometrics/graph-data';
import type { TimeWindow } from '#platform/relative-time';
import { RivuzeTimeWindowPicker, type TimeWindowOption } from '#ui/calendar';
import { createNumberLockupFormatPropsEmpty } from '#ui/numbers';
import {
  type NetworkErrorType,
  PageMessage,
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
} from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import {
  BiometricDescriptionSection,
  type BiometricDescriptionSectionProps,
} from './BiometricDescriptionSection';
import { BiometricValueSection, type BiometricValueSectionProps } from './BiometricValueSection';
import { BivoLoadingWrapper } from './BivoLoadingWrapper';
import { type DetailGraphData, useDetailGraph } from './useDetailGraph';

/** What a domain loads for one figure and one period. */
export interface BiometricDetailPageData<Schema, Point = SourcePoint> extends DetailGraphData<
  Schema,
  Point
> {
  /** Without this section, the value reads "--". */
  valueSection?: BiometricValueSectionProps | null;
  /** The error's message takes the place of everything below the picker. */
  errorType?: NetworkErrorType;
  onRetry?: () => void;
}

interface LayoutProps<Schema, Point> extends BiometricDetailPageData<Schema, Point> {
  pageTitle: string;
  /** The page's name for analytics. By default it's the title. */
  pageName?: string;
  timeWindow: TimeWindow;
  onTimeWindowChange: (timeWindow: TimeWindow) => void;
  /** By default day, week and month. */
  timeWindowOptions?: ReadonlySet<TimeWindowOption>;
  dateTextOverride?: ComponentProps<typeof RivuzeTimeWindowPicker>['dateTextOverride'];
  /** If false, a note takes the place of the value and the graph. */
  hasPastData?: boolean;
  descriptionSection?: BiometricDescriptionSectionProps;
  testID?: string;
}

/** The whole page of one figure: period, value, graph and description. It loads nothing itself. */
export function BivoBiometricDetailPageLayoutWithGraphQueryless<Schema, Point extends SourcePoint>(
  props: LayoutProps<Schema, Point>,
) {
  const { pageTitle, timeWindow, descriptionSection, hasPastData = true } = props;
  const { graph, isBroken, isDragging } = useDetailGraph(timeWindow, props, !!props.errorType);
  const errorType = props.errorType ?? (isBroken ? 'GenericError' : undefined);
  const value = props.valueSection ?? { size: 'huge', ...createNumberLockupFormatPropsEmpty() };

  return (
    <RivuzeNavigationScrollingChildPage
      testID={props.testID}
      title={pageTitle}
      scrollEnabled={!isDragging}
    >
      <RivuzeTimeWindowPicker
        timeWindow={timeWindow}
        onTimeWindowChanged={props.onTimeWindowChange}
        options={props.timeWindowOptions}
        dateTextOverride={props.dateTextOverride}
        style={styles.picker}
      />
      {errorType ? (
        <RivuzeFullPageErrorMessage networkErrorType={errorType} onPressTryAgain={props.onRetry} />
      ) : (
        <View style={styles.content}>
          <BivoLoadingWrapper isLoading={props.isLoading} pageName={props.pageName ?? pageTitle}>
            {hasPastData ? (
              <>
                <BiometricValueSection {...value} />
                <View style={styles.graph}>{graph}</View>
              </>
            ) : (
              <PageMessage
                title={getString('no_past_data_title')}
                text={getString('no_past_data_message')}
              />
            )}
          </BivoLoadingWrapper>
          {descriptionSection && <BiometricDescriptionSection {...descriptionSection} />}
        </View>
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  picker: { marginVertical: rivuzeSpacing.small, marginHorizontal: rivuzeSpacing.outsideGutter },
  content: { paddingBottom: rivuzeSpacing.xl },
  graph: { marginTop: rivuzeSpacing.medium },
});
