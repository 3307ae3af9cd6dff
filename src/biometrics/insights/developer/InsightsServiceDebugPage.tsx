import { use } from 'react';
import { View } from 'react-native';

import { describeError, toError } from '#platform/utilities';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

import { InsightWidgetDataContext } from '../domain/InsightWidgetDataContext';
import { getInsightsWidgets } from '../domain/service/getInsightsWidgets';
import { sectionStyles } from '../report/sections/sectionStyles';

const KEY = 'debug';

/** Asks the service, without the cache, and shows its parsed answer. */
export default function InsightsServiceDebugPage() {
  const { dataMap, loadingMap, errorMap, addData, addLoading, addError, setErrorMap } =
    use(InsightWidgetDataContext);
  const answer = errorMap[KEY]
    ? describeError(errorMap[KEY])
    : JSON.stringify(dataMap[KEY], null, 2);

  function ask(widgetStrategy?: string) {
    setErrorMap({});
    addLoading([KEY, true]);
    getInsightsWidgets({ widgetStrategy })
      .finally(() => addLoading([KEY, false]))
      .then(
        (widgets) => addData([KEY, widgets ?? []]),
        (error: unknown) => addError([KEY, toError(error)]),
      );
  }

  return (
    <RivuzeNavigationScrollingChildPage title="Insights service">
      <View style={sectionStyles.section}>
        <RivuzeLinkButton text="Ask for sleep" onPress={() => ask('SLEEP')} />
        <RivuzeLinkButton text="Ask for the others" onPress={() => ask()} />
        <RivuzeText style={[sectionStyles.message, rivuzeFontsV2.graphSmall]}>
          {loadingMap[KEY] ? 'Asking…' : answer}
        </RivuzeText>
      </View>
    </RivuzeNavigationScrollingChildPage>
  );
}
