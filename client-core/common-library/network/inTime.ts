/** Milliseconds that a customer waits for a service, unless something calls for another limit. */
export const patience = 10_000;

/** Resolves to the answer, or rejects if it takes too long. `giveUp` then stops what is still running. */
export async function inTime<Answer>(
  answer: Promise<Answer>,
  milliseconds: number = patience,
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
