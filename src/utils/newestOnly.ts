/** Only the latest call settles, so a stale response can't overwrite a newer one. */
export function newestOnly<Args extends unknown[], Result>(service: (...args: Args) => Promise<Result>) {
  let calls = 0;
  return (...args: Args): Promise<Result> => {
    const call = ++calls;
    return new Promise((resolve, reject) => {
      service(...args).then(
        result => call === calls && resolve(result),
        error => call === calls && reject(error),
      );
    });
  };
}
