/*
 * Hooks into Jest's test events to keep evidence while the page is still open. The handler finds
 * the current road on the sandbox's global, where openApp puts it, and passes it to record. Jest
 * awaits the handler, so the files are written before an after hook closes the road.
 */
import { TestEnvironment } from 'jest-environment-node';
import { mkdir, writeFile } from 'node:fs/promises';
import { basename, join } from 'node:path';
import type { Road } from './openApp';

type TestEvent = { name: string; test?: { name: string; invocations: number }; error?: Error };

const failuresFolder = join(__dirname, '../../build/failed-roads');

/** When a road fails, saves its error, requests and screenshots. Roads that pass run undisturbed. */
export default class RoadEnvironment extends TestEnvironment {
  private readonly file: string;

  constructor(...options: ConstructorParameters<typeof TestEnvironment>) {
    super(...options);
    // '/tests/start.road.test.ts' gives 'start'.
    this.file = basename(options[1].testPath, '.road.test.ts');
  }

  async handleTestEvent({ name, test, error }: TestEvent) {
    const road: Road | undefined = this.global.openRoad;
    if (!road || !test || !/^test_fn_(success|failure)$/.test(name)) return;
    // Uncaught page errors count even after a test function succeeded, because close() throws for
    // them only later.
    const errors = [...(name === 'test_fn_failure' ? [error] : []), ...road.uncaught];
    if (errors.length === 0) return;
    const title = test.name.replace(/\W+/g, '-').slice(0, 150);
    // The invocation number keeps a retry from overwriting the files of the attempt before.
    await record(road, errors, join(failuresFolder, `${this.file}-${title}-${test.invocations}`));
  }
}

async function record({ context, services }: Road, errors: (Error | undefined)[], path: string) {
  await mkdir(failuresFolder, { recursive: true });
  const causes = errors.map((error) => error?.stack ?? error);
  await writeFile(`${path}.txt`, [...causes, services.requestLog()].join('\n\n'));
  for (const [index, page] of context.pages().entries()) {
    // A page that hangs can't be shown.
    await page.screenshot({ path: `${path}-page${index + 1}.png`, timeout: 5000 }).catch(console.warn);
  }
}
