import { View, type ViewProps } from 'react-native';

import { liveRegionProps } from '#native/accessibility';

import { extendsBaseProps, type RivuzeBaseProps } from './extendsBaseProps';

/** The outermost view of a component. Pass your defaults first, then the caller's props. */
export function RivuzeBaseComponent(props: RivuzeBaseProps & Pick<ViewProps, 'aria-live'>) {
  return (
    <View
      style={props.containerStyle}
      importantForAccessibility={props.accessible === false ? 'no-hide-descendants' : 'yes'}
      {...liveRegionProps(props['aria-live'])}
      {...extendsBaseProps(props)}
    >
      {props.children}
    </View>
  );
}
