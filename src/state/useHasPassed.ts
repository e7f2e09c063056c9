import { useEffect, useState } from 'react';

/** Whether so many milliseconds have passed since a component came, or since it first had a reason to wait. */
export function useHasPassed(milliseconds: number, isWaiting = true): boolean {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    if (!isWaiting || hasPassed) return;
    const timer = setTimeout(() => setHasPassed(true), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, isWaiting, hasPassed]);
  return hasPassed;
}
