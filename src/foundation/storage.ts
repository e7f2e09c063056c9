import { appStorage } from '#/platform/appStorage';
import { recordAppError } from './reporting/errorReporting';

/** JSON values in the app's private storage. Failures are reported, and then read as null. */
export const storage = {
  async setData(key: string, value: unknown): Promise<void> {
    const text = JSON.stringify(value);
    await reporting('setData', () => appStorage.setItem(key, text));
  },

  /** Callers must check the value, since an earlier version of the app may have written it. */
  async getData(key: string): Promise<unknown> {
    const value = await reporting('getData', async () => {
      const text = await appStorage.getItem(key);
      return text ? (JSON.parse(text) as unknown) : null;
    });
    return value ?? null;
  },

  async removeData(key: string): Promise<void> {
    await reporting('removeData', () => appStorage.removeItem(key));
  },

  async clearAllData(): Promise<void> {
    await reporting('clearAllData', () => appStorage.clear());
  },
};

async function reporting<Result>(location: string, run: () => Promise<Result>): Promise<Result | undefined> {
  try {
    return await run();
  } catch (error) {
    recordAppError({ file: 'storage', location, message: error });
    return undefined;
  }
}
