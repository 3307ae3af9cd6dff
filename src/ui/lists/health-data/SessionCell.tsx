import { StyleSheet, View } from 'react-native';

import { forwardArrow as ForwardArrow } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColors, rivuzeFonts, rivuzeSpacing } from '#ui/tokens';

import { Row } from '../rows/Row';

interface SessionCellProps {
  /** The text on the left: a time, or a count. */
  lead: string;
  name: string;
  detail?: string;
  onPress: () => void;
}

/** The framed row of both session lists. */
export function SessionCell({ lead, name, detail, onPress }: SessionCellProps) {
  return (
    <Row spoken={[lead, name, detail]} onPress={onPress} style={sessionCellStyles.sessionCell}>
      <RivuzeText style={sessionCellStyles.sessionCellLeftHandText}>{lead}</RivuzeText>
      <View style={sessionCellStyles.sessionCellNameContainer}>
        <RivuzeText style={rivuzeFonts.base}>{name}</RivuzeText>
        {!!detail && <RivuzeText style={rivuzeFonts.small}>{detail}</RivuzeText>}
      </View>
      <View style={sessionCellStyles.chevron}>
        <ForwardArrow />
      </View>
    </Row>
  );
}

const sessionCellStyles = StyleSheet.create({
  sessionCell: {
    minHeight: 50,
    marginVertical: '1%',
    marginHorizontal: '5%',
    paddingHorizontal: 0,
    paddingVertical: rivuzeSpacing.tiny,
    borderRadius: 7,
    borderWidth: 1,
    borderColor: rivuzeColors.core200,
    backgroundColor: rivuzeColors.coreWhite,
  },
  sessionCellLeftHandText: {
    ...rivuzeFonts.base,
    width: '15%',
    marginLeft: '5%',
    marginRight: '2%',
  },
  sessionCellNameContainer: { flex: 2 },
  chevron: { alignItems: 'flex-end', width: '10%', marginRight: '8%' },
});
