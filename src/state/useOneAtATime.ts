import { useRef, useState } from 'react';

/**
 * One press, one write: what is asked for again while it is under way does nothing. Things with an id of their own go on
 * side by side.
 */
export function useOneAtATime() {
  // A second press may come before the first one shows.
  const underWay = useRef(new Set<string>());
  const [running, setRunning] = useState<readonly string[]>([]);
  const show = () => setRunning([...underWay.current]);

  return {
    /** The ids of what is under way. */
    running,
    isRunning: running.length > 0,
    run: async <Result>(work: () => Promise<Result>, id = ''): Promise<Result | undefined> => {
      if (underWay.current.has(id)) return undefined;
      underWay.current.add(id);
      show();
      try {
        return await work();
      } finally {
        underWay.current.delete(id);
        show();
      }
    },
  };
}
