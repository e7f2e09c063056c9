import { startServices } from './startServices';

/** Runs the services by themselves, for development. */
void startServices({ port: Number(process.env.PORT ?? 4010) }).then(({ address }) => {
  console.log(`The services answer at ${address}`);
});
