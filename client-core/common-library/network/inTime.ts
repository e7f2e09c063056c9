/** Gives an answer, or rejects once it takes longer than so many milliseconds. `giveUp` ends what then still runs. */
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
