import { Fragment, memo, type ReactNode, useCallback, useLayoutEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { createTestIDProp } from '#ui/base';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeSeparatorView } from '#ui/layout';
import { rivuzeColors, rivuzeSpacing, selectComponentForMireoLite } from '#ui/tokens';

import {
  RivuzeBiometricListItem,
  type RivuzeBiometricListItemProps,
} from './RivuzeBiometricListItem';

export interface BiometricRow extends RivuzeBiometricListItemProps {
  key?: string;
}

interface RivuzeBiometricListProps {
  itemProps: readonly BiometricRow[];
  headerTitle?: string;
  headerTitleSuffix?: string;
  /** Content between the header and the rows. */
  subHeaderContent?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A section with rows of figures. If its rows are created anew but equal, it isn't redrawn. */
export function RivuzeBiometricList(props: RivuzeBiometricListProps) {
  // The latest rows. The drawn ones may have older handlers, which use an earlier date.
  const newestRows = useRef(props.itemProps);
  useLayoutEffect(() => {
    newestRows.current = props.itemProps;
  });
  const pressRow = useCallback((index: number) => newestRows.current[index]?.onPress?.(), []);

  return <DrawnList {...props} onPressRow={pressRow} />;
}

function lookOf(props: RivuzeBiometricListProps): string {
  const rows = props.itemProps.map((row) => ({ ...row, onPress: row.onPress !== undefined }));
  return JSON.stringify([rows, props.containerStyle, props.headerTitle, props.headerTitleSuffix]);
}

const DrawnList = memo(
  function DrawnList(props: RivuzeBiometricListProps & { onPressRow: (index: number) => void }) {
    return (
      <View {...createTestIDProp(props.testID)} style={[styles.list, props.containerStyle]}>
        <RivuzeSectionHeaderEmphasized
          title={props.headerTitle}
          titleSuffix={props.headerTitleSuffix}
        />
        {props.subHeaderContent}
        {props.itemProps.map(({ key, onPress, ...row }, index) => (
          <Fragment key={key ?? index}>
            {index > 0 &&
              selectComponentForMireoLite(null, <RivuzeSeparatorView style={styles.divider} />)}
            <RivuzeBiometricListItem
              {...row}
              onPress={onPress && (() => props.onPressRow(index))}
            />
          </Fragment>
        ))}
      </View>
    );
  },
  (before, now) =>
    before.subHeaderContent === now.subHeaderContent && lookOf(before) === lookOf(now),
);

const styles = StyleSheet.create({
  list: { marginBottom: rivuzeSpacing.small, backgroundColor: rivuzeColors.coreWhite },
  divider: {
    marginVertical: 1,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    backgroundColor: rivuzeColors.core400,
  },
});
