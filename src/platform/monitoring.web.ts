import { recorder } from '#/platform/browser/recorded';
import type * as phone from '#/platform/monitoring';

const told = recorder<typeof phone>('monitoring');

export const startMonitoring = told('startMonitoring');
export const recordEvent = told('recordEvent');
export const recordBreadcrumb = told('recordBreadcrumb');
export const recordError = told('recordError');
export const setAttribute = told('setAttribute');
export const setUserId = told('setUserId');
