import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';

const SCRIPTS = 'dist/web/_expo/static/js/web';
const MAX_BYTES = 1_750_000;

/** Libraries allowed only in scripts that load later, each with a marker string that survives minification. */
const DEFERRED_LIBRARIES = {
  'react-native-reanimated': '[Reanimated]',
  'react-native-gesture-handler': '[react-native-gesture-handler]',
  'lottie-web': 'bodymovin',
};

/** Checks the size and the contents of the scripts that the browser loads before it shows anything. */
export function checkFirstScript() {
  const read = name => readFileSync(join(SCRIPTS, name));
  const tags = readFileSync('dist/web/index.html', 'utf8').matchAll(/<script src="([^"]+)"/g);
  const first = Buffer.concat([...tags].map(([, src]) => read(basename(src))));
  const all = Buffer.concat(readdirSync(SCRIPTS).map(read));

  const problems = [];
  if (!first.length || first.length > MAX_BYTES) {
    problems.push(`The first script has ${first.length} bytes; at most ${MAX_BYTES} are allowed.`);
  }
  for (const [library, marker] of Object.entries(DEFERRED_LIBRARIES)) {
    if (first.includes(marker)) {
      problems.push(`The first script contains ${library}.`);
    } else if (!all.includes(marker)) {
      problems.push(`No script contains "${marker}": this check needs another marker for ${library}.`);
    }
  }
  if (problems.length) {
    throw new Error([...problems, 'See "Speed" in CONTRIBUTING.md.'].join('\n'));
  }
}
