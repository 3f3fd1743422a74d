import { startBackend } from './core/backend';
import { lanAddressOf, LOOPBACK } from './core/lan';
import { restoreAccounts, saveAccounts } from './core/savedAccounts';
import { welcomePromotion } from './features/promotions/samples';

const { PORT, BUNDLER_PORT } = process.env;

const lanAddress = lanAddressOf(process.argv);

const start = (port?: number) => startBackend({ port, lanAddress });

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
    const desk = `http://${LOOPBACK}:${new URL(url).port}`;
    console.log(`\n  Morvani is at ${desk}/${BUNDLER_PORT ? `?bundler=${BUNDLER_PORT}` : ''}\n`);
    if (lanAddress) {
      console.log(`  Open to everybody on this network. Build the phone's app with BASE_URL=${url}\n`);
    }
  });
