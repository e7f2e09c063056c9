import { join } from 'node:path';
import { startServices } from './startServices';

/**
 * Runs the services on their own, for development. The README.md in this folder lists the situations that they can
 * simulate.
 */
void startServices({
  port: Number(process.env.PORT ?? 4010),
  memory: join(__dirname, '../../build/stand-in-memory'),
}).then(({ address, closeStores }) => {
  if (process.env.STORES === 'closed') closeStores();
  console.log(`The services answer at ${address}`);
});
