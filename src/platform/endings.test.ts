import { readdirSync } from 'fs';
import { join } from 'path';

// The bundler tries each ending with all platforms before the next ending, and says nothing of what it passed over.
test('no "X.web.tsx" is hidden from the browser by an "X.ts"', () => {
  const files = readdirSync(join(__dirname, '..'), { recursive: true }) as string[];
  const forBrowsers = files.filter(file => file.endsWith('.web.tsx'));
  expect(forBrowsers).not.toHaveLength(0);
  expect(forBrowsers.filter(file => files.includes(file.replace('.web.tsx', '.ts')))).toEqual([]);
});
