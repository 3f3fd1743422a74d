// For tests that talk to a real server, where the clock can't be faked.

export const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

/** Polls until `check` is truthy, and gives up before the test times out: a poll must not outlive its test. */
export async function until(check: () => unknown, timeoutMs = 4000): Promise<void> {
  const deadline = Date.now() + timeoutMs;
  while (!check()) {
    if (Date.now() > deadline) {
      throw new Error(`Still false after ${timeoutMs} ms: ${check}`);
    }
    await pause(5);
  }
}
