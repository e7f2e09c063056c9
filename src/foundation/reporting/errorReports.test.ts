import { AxiosError, AxiosHeaders } from 'axios';
import { appStorage } from '#/platform/appStorage';
import { recorded } from '#/platform/browser/recorded';
import { errorRecord } from './errorRecord';
import { ErrorReporter, newRelicAgent, recordAppError } from './errorReporting';
import { storage } from '../storage';

beforeEach(() => {
  recorded.splice(0);
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

const reports = () =>
  recorded.flatMap(({ service, args }) =>
    args[0] instanceof Error ? [`${service}: ${args[0].message}`] : [],
  );

test('a report contains the error, but no secrets of the HTTP client', () => {
  const config = { headers: new AxiosHeaders({ Authorization: 'Bearer secret' }) };
  const failure = new AxiosError('Network Error', 'ERR_NETWORK', config);
  expect(errorRecord(failure)).toEqual({ name: 'AxiosError', message: 'Network Error', code: 'ERR_NETWORK' });

  recordAppError({
    file: 'useCart',
    location: 'add',
    message: errorRecord({ data: [failure], status: 500 }),
  });
  expect(reports()).toHaveLength(2);
  expect(reports().join()).toContain('useCart add');
  expect(reports().join()).toContain('"status":500');
  expect(reports().join()).toContain('Network Error');
  expect(reports().join()).not.toContain('secret');
});

test('an error while reporting does not affect the caller', () => {
  const circular: Record<string, unknown> = {};
  circular.self = circular;
  expect(errorRecord(circular).message).toContain('self');
  expect(() => recordAppError({ file: 'a', location: 'b', message: circular })).not.toThrow();
});

test('if one agent fails, the others still get the report', () => {
  const failing = () => {
    throw new Error('no agent');
  };
  new ErrorReporter([failing, newRelicAgent]).reportError({
    type: 'rtkq/order/executeQuery/rejected',
    error: { message: 'refused', code: 'unknown' },
    meta: { aborted: false, rejectedWithValue: true },
  });
  expect(recorded).toHaveLength(1);
});

describe('storage', () => {
  test.each([['text'], [0], [false], [[1, { a: null }]]])('gives back %j', async (value) => {
    await storage.setData('key', value);
    expect(await storage.getData('key')).toEqual(value);
  });

  test('reads missing, empty and invalid values as null, and reports invalid ones', async () => {
    await appStorage.setItem('empty', '');
    expect(await storage.getData('missing')).toBeNull();
    expect(await storage.getData('empty')).toBeNull();
    expect(reports()).toEqual([]);

    await appStorage.setItem('broken', '{');
    expect(await storage.getData('broken')).toBeNull();
    expect(reports()[0]).toContain('storage getData');
  });
});
