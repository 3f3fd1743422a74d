import { startBackend } from './core/backend';
import { restoreAccounts, saveAccounts } from './core/savedAccounts';
import { welcomePromotion } from './features/promotions/samples';

const { PORT, BUNDLER_PORT } = process.env;

const start = (port?: number) => startBackend({ port });

start(Number(PORT) || 4000)
  // Something else may have the usual port; any other serves as well.
  .catch(error => (error.code === 'EADDRINUSE' && !PORT ? start() : Promise.reject(error)))
  .then(({ url, db }) => {
    restoreAccounts(db);
    // Only for people: it would pop up in the middle of a journey.
    db.promotion = welcomePromotion;
    process.on('exit', () => saveAccounts(db));
    for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
      process.on(signal, () => process.exit());
    }
    console.log(`\n  Morvani is at ${url}/${BUNDLER_PORT ? `?bundler=${BUNDLER_PORT}` : ''}\n`);
  });
