import { join } from 'node:path';
import { startServices } from './startServices';

/** Runs the services by themselves, for development. README.md beside this file says what they can play. */
void startServices({
  port: Number(process.env.PORT ?? 4010),
  memory: join(__dirname, '../../build/stand-in-memory'),
}).then(({ address, closeStores }) => {
  if (process.env.STORES === 'closed') closeStores();
  console.log(`The services answer at ${address}`);
});
