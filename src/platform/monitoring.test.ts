import { NativeModules } from 'react-native';

test('nothing that is written to the console is sent', async () => {
  const sent: string[] = [];
  const record = (...values: unknown[]) => {
    sent.push(JSON.stringify(values));
    return Promise.resolve(true);
  };
  NativeModules.NRMModularAgent = new Proxy({}, { get: () => record });
  const { startMonitoring } = jest.requireActual<typeof import('./monitoring')>('./monitoring');
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  // The agent announces itself.
  jest.spyOn(console, 'log').mockImplementation();
  startMonitoring('token', '1.0.0');
  console.warn('4111111111111111');
  await new Promise(process.nextTick);
  expect(warn).toHaveBeenCalledWith('4111111111111111');
  expect(sent.join()).toContain('token');
  expect(sent.join()).not.toContain('4111');
});
