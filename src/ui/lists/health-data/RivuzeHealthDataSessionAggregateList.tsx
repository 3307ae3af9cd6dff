import { View } from 'react-native';

import { platformLocalization } from '#ui/strings';
import { RivuzeText } from '#ui/text';

import { SessionCell } from './SessionCell';
import { SessionListFrame, sessionListStyles } from './SessionListFrame';

interface Total {
  id: string;
  onPress: (id: string) => void;
  sessionCount: number | string;
}

interface SessionTotal extends Total {
  sessionName: string;
  sessionTimeTotal?: string;
}

interface RivuzeHealthDataSessionAggregateListProps {
  headerTitle?: string;
  grandTotal: Total;
  /** The name of the grand total. */
  aggregatedSessionName?: string;
  sessionTotals?: readonly SessionTotal[];
}

function RivuzeHealthDataSessionAggregateCell(total: SessionTotal) {
  return (
    <SessionCell
      lead={String(total.sessionCount)}
      name={total.sessionName}
      detail={total.sessionTimeTotal}
      onPress={() => total.onPress(total.id)}
    />
  );
}

/** The number of sessions: the total, then each type. */
export function RivuzeHealthDataSessionAggregateList({
  headerTitle,
  grandTotal,
  aggregatedSessionName = platformLocalization.getString('rivuze_total_exercises'),
  sessionTotals,
}: RivuzeHealthDataSessionAggregateListProps) {
  return (
    <SessionListFrame title={headerTitle}>
      <RivuzeHealthDataSessionAggregateCell
        id={grandTotal.id}
        onPress={grandTotal.onPress}
        sessionCount={grandTotal.sessionCount}
        sessionName={aggregatedSessionName}
      />
      {sessionTotals && (
        <View style={sessionListStyles.typesLabelContainer}>
          <RivuzeText>{platformLocalization.getString('rivuze_session_types_header')}</RivuzeText>
        </View>
      )}
      {sessionTotals?.map((total) => (
        <RivuzeHealthDataSessionAggregateCell key={total.id} {...total} />
      ))}
    </SessionListFrame>
  );
}
