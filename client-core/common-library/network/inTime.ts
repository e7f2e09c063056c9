/** Resolves to the answer, or rejects if it takes too long. `giveUp` then stops what is still running. */
export async function inTime<Answer>(
  answer: Promise<Answer>,
  milliseconds: number,
  giveUp?: () => void,
): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => {
      reject(new Error('timed out'));
      giveUp?.();
    }, milliseconds);
  });
  try {
    return await Promise.race([answer, timeout]);
  } finally {
    clearTimeout(timer);
  }
}
