import { readdirSync } from 'fs';
import { join } from 'path';

// Metro tries all platform variants of ".ts" before ".tsx", so "X.ts" silently shadows "X.web.tsx".
test('no "X.web.tsx" is shadowed by an "X.ts"', () => {
  const files = readdirSync(join(__dirname, '..'), { recursive: true }) as string[];
  const webFiles = files.filter(file => file.endsWith('.web.tsx'));
  expect(webFiles).not.toHaveLength(0);
  expect(webFiles.filter(file => files.includes(file.replace('.web.tsx', '.ts')))).toEqual([]);
});
