// Like `npm start`, but the bundler serves the app, so saved changes show immediately.
import { createServer } from 'node:net';

import { expo, install, runPackage } from './project.mjs';

/** Returns the preferred port, or another one if it is taken, as by a running `npm start`. */
const freePort = (preferred, host) =>
  new Promise((onFound, onFailure) => {
    const server = createServer();
    server
      .on('error', error =>
        error.code === 'EADDRINUSE' ? freePort(0, host).then(onFound, onFailure) : onFailure(error),
      )
      .listen(preferred, host, () => {
        const { port } = server.address();
        server.close(() => onFound(String(port)));
      });
  });

await install();
const PORT = process.env.PORT || (await freePort(4000, '127.0.0.1'));
const BUNDLER_PORT = await freePort(8081);
runPackage('tsx/dist/cli.mjs', ['watch', 'backend/index.ts'], { PORT, BUNDLER_PORT });
runPackage(
  expo,
  ['start', '--port', BUNDLER_PORT],
  { EXPO_PUBLIC_BACKEND: `http://127.0.0.1:${PORT}` },
  { readsKeys: true },
);
