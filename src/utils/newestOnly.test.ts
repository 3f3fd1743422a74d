import { wait } from '@/testing/time';

import { newestOnly } from './newestOnly';

test('a slow answer to an older search never arrives', async () => {
  const answers: Record<string, () => void> = {};
  const search = newestOnly(
    (keyword: string) => new Promise<string>(resolve => (answers[keyword] = () => resolve(`found for ${keyword}`))),
  );
  const seen: string[] = [];
  ['go', 'go vap'].forEach(keyword => search(keyword).then(text => seen.push(text)));

  answers['go vap']!();
  answers.go!();
  await wait();
  expect(seen).toEqual(['found for go vap']);
});
