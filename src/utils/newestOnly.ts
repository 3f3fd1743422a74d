/** For searches while somebody types: only the newest call settles, so that a slow older answer can't replace its result. */
export function newestOnly<Args extends unknown[], Answer>(service: (...args: Args) => Promise<Answer>) {
  let calls = 0;
  return (...args: Args): Promise<Answer> => {
    const call = ++calls;
    return new Promise((resolve, reject) => {
      service(...args).then(
        answer => call === calls && resolve(answer),
        error => call === calls && reject(error),
      );
    });
  };
}
