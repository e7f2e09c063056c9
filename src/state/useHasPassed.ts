import { useEffect, useState } from 'react';

/** Whether this many milliseconds have passed since the component mounted, or since `isWaiting` first became true. */
export function useHasPassed(milliseconds: number, isWaiting = true): boolean {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    if (!isWaiting || hasPassed) return;
    const timer = setTimeout(() => setHasPassed(true), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, isWaiting, hasPassed]);
  return hasPassed;
}
