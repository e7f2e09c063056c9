import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

/** The value while the screen is in focus, and the last such value while another screen covers it. */
export function useAsLastSeen<Value>(value: Value): Value {
  const isFocused = useIsFocused();
  const [seen, setSeen] = useState(value);
  if (isFocused && seen !== value) setSeen(value);
  return isFocused ? value : seen;
}
