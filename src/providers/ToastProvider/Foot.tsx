import { useState } from 'react';
import { View, type ViewProps } from 'react-native';

import { MessageFoot } from './MessageFoot';

/** The lower end of a page, with its buttons: messages show above it. */
export function Foot({ children, ...view }: ViewProps) {
  const [height, setHeight] = useState(0);
  return (
    <View {...view} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {children}
      <MessageFoot height={height} />
    </View>
  );
}
