import { Fragment, memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { platformLocalization } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColors } from '#ui/tokens';

import { RivuzeListHeader } from '../rows/RivuzeListHeader';
import { Row } from '../rows/Row';

interface Metric {
  title: string;
  value?: string;
}

interface RivuzeHealthDataMetricListProps {
  metrics: readonly (Metric & { id: string })[];
  headerTitle?: string;
}

const RivuzeHealthDataMetricCell = memo(function RivuzeHealthDataMetricCell(props: Metric) {
  const value = props.value || platformLocalization.getString('rivuze_null_data_value');

  return (
    <Row spoken={[props.title, value]} style={styles.cell}>
      <RivuzeText style={styles.half}>{props.title}</RivuzeText>
      <RivuzeText style={[styles.half, styles.value]}>{value}</RivuzeText>
    </Row>
  );
});

/** A list of names and values, for a page that scrolls as a whole. */
export const RivuzeHealthDataMetricList = memo(function RivuzeHealthDataMetricList({
  metrics,
  headerTitle,
}: RivuzeHealthDataMetricListProps) {
  return (
    <View style={styles.list}>
      {!!headerTitle && <RivuzeListHeader title={headerTitle} style={styles.header} />}
      {metrics.map(({ id, title, value }, index) => (
        <Fragment key={id}>
          {index > 0 && <View style={styles.separator} />}
          <RivuzeHealthDataMetricCell title={title} value={value} />
        </Fragment>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  list: { backgroundColor: rivuzeColors.coreWhite },
  header: { paddingHorizontal: '1%', backgroundColor: rivuzeColors.core300 },
  separator: { height: 1, marginHorizontal: '5%', backgroundColor: rivuzeColors.coreDark },
  cell: { minHeight: 50, paddingHorizontal: '6%' },
  half: { flex: 1, fontSize: 14 },
  value: { textAlign: 'right' },
});
