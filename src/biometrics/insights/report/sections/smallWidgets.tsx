import { View } from 'react-native';

import { navigateByName } from '#core/navigation';
import { RivuzeBanner } from '#ui/banners';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

import { sectionStyles } from './sectionStyles';

export function InsightsWidgetTemplate(props: { title: string; description: string }) {
  return (
    <View testID="insights-test-widget-wrapper" style={sectionStyles.section}>
      <RivuzeText style={rivuzeFontsV2.h5}>{props.title}</RivuzeText>
      <RivuzeText style={rivuzeFontsV2.medium}>{props.description}</RivuzeText>
    </View>
  );
}

export function FitnessTipText({ text }: { text: string }) {
  return <RivuzeText testID="fitness-tip-card-text">{text}</RivuzeText>;
}

export function Intervention(props: { text: string; navigateAction: { navigateToPage: string } }) {
  return (
    <RivuzeBanner
      bannerID="intervention-banner"
      testID="intervention-banner-test-id"
      actionIconType="none"
      bodyText={props.text}
      onBannerPress={() => navigateByName(props.navigateAction.navigateToPage)}
    />
  );
}
