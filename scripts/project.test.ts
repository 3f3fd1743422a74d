import { spawn } from 'node:child_process';
import { once } from 'node:events';

const running = (code: string) => `
  import { runPackage } from './scripts/project.mjs';
  runPackage('tsx/dist/cli.mjs', ['--eval', '${code}']);
`;

test.each(['SIGTERM', 'SIGHUP'] as const)('%s to npm ends its script and what that runs', async signal => {
  const script = running('console.log(1); setTimeout(() => {}, 60_000)');
  const npm = spawn('npm', ['exec', '--call', `node --input-type=module --eval "${script}"`]);
  await once(npm.stdout, 'data');
  npm.kill(signal);
  // Comes once no process holds the output any more.
  await once(npm, 'close');
});

test('what a script runs takes no keys from the terminal', async () => {
  const script = spawn('node', ['--input-type=module', '--eval', running('process.stdin.resume()')]);
  await once(script, 'close');
  expect(script.exitCode).toBe(0);
});
