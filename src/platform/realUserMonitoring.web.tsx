import { useState, type ReactNode } from 'react';
import { record, recorder } from '#/platform/browser/recorded';
import type * as phone from '#/platform/realUserMonitoring';

const told = recorder<typeof phone>('realUserMonitoring');

export function RealUserMonitoring(props: { configuration: phone.RumConfiguration; children: ReactNode }) {
  useState(() => record('realUserMonitoring', 'start', props.configuration));
  return props.children;
}

export const trackNavigation = (navigation: phone.NavigationHandle) =>
  navigation.addListener('state', () => {
    record('realUserMonitoring', 'navigation', navigation.getCurrentRoute()?.name);
  });
export const reportError = told('reportError');
export const recordSpan = told('recordSpan');
