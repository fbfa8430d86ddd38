import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsFocused, useNavigation } from '@react-navigation/native';

/** Goes back once the last of what a screen showed was deleted. A screen that opens empty stays. */
export function useLeaveWhenEmptied(count: number) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const wasFilled = useRef(false);
  const leave = useEffectEvent(navigation.goBack);
  useEffect(() => {
    if (count) wasFilled.current = true;
    else if (wasFilled.current && isFocused) leave();
  }, [count, isFocused]);
}
