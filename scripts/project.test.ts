import { spawn } from 'node:child_process';
import { once } from 'node:events';

const script = `
  import { runPackage } from './scripts/project.mjs';
  runPackage('tsx/dist/cli.mjs', ['--eval', 'console.log(1); setTimeout(() => {}, 60_000)']);
`;

test.each(['SIGTERM', 'SIGHUP'] as const)('%s to npm ends its script and what that runs', async signal => {
  const npm = spawn('npm', ['exec', '--call', `node --input-type=module --eval "${script}"`]);
  await once(npm.stdout, 'data');
  npm.kill(signal);
  // Comes once no process holds the output any more.
  await once(npm, 'close');
});
