import { startBackend } from './backend';

const { PORT, BUNDLER_PORT } = process.env;

const start = (port?: number) => startBackend({ port });

start(Number(PORT) || 4000)
  // Something else may have the usual port; any other serves as well.
  .catch(error => (error.code === 'EADDRINUSE' && !PORT ? start() : Promise.reject(error)))
  .then(({ url }) => {
    console.log(`\n  Morvani is at ${url}/${BUNDLER_PORT ? `?bundler=${BUNDLER_PORT}` : ''}\n`);
  });
