const REWRITE_MS = 500;
const REPEAT_MS = 15_000;

/** Tells that a long job goes on: on one line of a terminal, or with a line now and then in a log. */
export async function showProgress(title, job, state = () => '') {
  const start = performance.now();
  const { isTTY } = process.stdout;
  const print = () => {
    const line = `${title}… ${state()}${Math.round((performance.now() - start) / 1000)} s`;
    process.stdout.write(isTTY ? `\r${line}\x1b[K` : `${line}\n`);
  };
  print();
  const timer = setInterval(print, isTTY ? REWRITE_MS : REPEAT_MS);
  try {
    await job;
    state = () => 'done after ';
  } finally {
    clearInterval(timer);
    print();
    if (isTTY) {
      process.stdout.write('\n');
    }
  }
}
