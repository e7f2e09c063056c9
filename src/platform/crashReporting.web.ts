import type * as phone from '#/platform/crashReporting';
import { recorder } from '#/platform/recorded';

const told = recorder<typeof phone>('crashReporting');

export const setAttribute = told('setAttribute', async () => {});
export const setUserId = told('setUserId', async () => {});
export const recordError = told('recordError', async () => {});
