import { setTimeout } from 'node:timers/promises';

import { startBackend } from './core/backend';
import { lanAddressOf, LOOPBACK } from './core/lan';
import { restoreAccounts, saveAccounts } from './core/savedAccounts';
import { appAddress } from './desk/fileRoutes';
import { welcomePromotion } from './features/promotions/samples';

const { PORT } = process.env;

const lanAddress = lanAddressOf(process.argv);

const start = (port?: number) => startBackend({ port, lanAddress });

const APP_CHECK_MS = 200;

/** The bundler of `npm run dev` takes longer to start than the backend. */
async function waitForApp(desk: string) {
  while (!(await fetch(new URL(appAddress, desk)).catch(() => undefined))) {
    await setTimeout(APP_CHECK_MS);
  }
}

start(Number(PORT) || 4000)
  // Falls back to a free port if the default one is taken.
  .catch(error => (error.code === 'EADDRINUSE' && !PORT ? start() : Promise.reject(error)))
  .then(async ({ url, db }) => {
    restoreAccounts(db);
    // Set here rather than in the sample data, because the popup would interrupt the journeys.
    db.promotion = welcomePromotion;
    process.on('exit', () => saveAccounts(db));
    for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
      process.on(signal, () => process.exit());
    }
    const desk = `http://${LOOPBACK}:${new URL(url).port}/`;
    await waitForApp(desk);
    console.log(`\n  Morvani is at ${desk}\n`);
    if (lanAddress) {
      console.log(`  Open to everybody on this network. Build the phone's app with BASE_URL=${url}\n`);
    }
  });
