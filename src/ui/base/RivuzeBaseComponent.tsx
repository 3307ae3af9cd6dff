import { View } from 'react-native';

import { extendsBaseProps, type RivuzeBaseProps } from './extendsBaseProps';

/** The outermost view of a component. Give it your defaults first, then the caller's props. */
export function RivuzeBaseComponent(props: RivuzeBaseProps) {
  return (
    <View
      style={props.containerStyle}
      importantForAccessibility={props.accessible === false ? 'no-hide-descendants' : 'yes'}
      {...extendsBaseProps(props)}
    >
      {props.children}
    </View>
  );
}
