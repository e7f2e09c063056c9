/*
 * Records crash reports instead of sending them, with functions that resolve to nothing unless a
 * test presets an answer.
 */
import { recorder } from '#/platform/browser/recorded';
import type * as phone from '#/platform/crashReporting';

const told = recorder<typeof phone>('crashReporting');

export const setAttribute = told('setAttribute', async () => {});
export const setUserId = told('setUserId', async () => {});
export const recordError = told('recordError', async () => {});
