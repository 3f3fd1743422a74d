const EXPECTED = [
  // What the REST client and the lists log about a failure that the test arranged.
  /^@@\S+_FAILURE/,
  /^(GET|POST|PUT|DELETE) \S+ failed: \d+$/,
  // Screens pass callbacks as route parameters; the app ignores this warning too.
  /^Non-serializable values were found in the navigation state/,
];

for (const level of ['log', 'warn'] as const) {
  const print = console[level].bind(console);
  console[level] = (...args: unknown[]) => {
    if (!EXPECTED.some(pattern => pattern.test(String(args[0])))) {
      print(...args);
    }
  };
}
