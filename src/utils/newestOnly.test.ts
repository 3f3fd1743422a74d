/*
 * Answers the newer of two overlapping searches first and expects the older one's late response to
 * be dropped.
 */
import { wait } from '@/testing/time';

import { newestOnly } from './newestOnly';

test('ignores a slow response to an older search', async () => {
  const resolvers: Record<string, () => void> = {};
  const search = newestOnly(
    (keyword: string) => new Promise<string>(resolve => (resolvers[keyword] = () => resolve(`found for ${keyword}`))),
  );
  const seen: string[] = [];
  ['go', 'go vap'].forEach(keyword => search(keyword).then(text => seen.push(text)));

  resolvers['go vap']!();
  resolvers.go!();
  // Promise callbacks run asynchronously, so seen would still be empty here.
  await wait();
  expect(seen).toEqual(['found for go vap']);
});
