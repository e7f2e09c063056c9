import { useRef, useState } from 'react';

/**
 * Ignores a second press while the work of the first is still running. Work with different ids can run side by side.
 */
export function useOneAtATime() {
  // A ref, because a second press can come before the next render.
  const underWay = useRef(new Set<string>());
  const [running, setRunning] = useState<readonly string[]>([]);
  const show = () => setRunning([...underWay.current]);

  return {
    /** The ids of the work that is running. */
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
