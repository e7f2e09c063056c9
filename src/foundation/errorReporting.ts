import * as crashReporting from '#/platform/crashReporting';
import * as monitoring from '#/platform/monitoring';
import { quietly } from '#/platform/quietly';
import type { ErrorRecord } from './errorRecord';

export type AppErrorRecord = {
  /** The reporting file without its extension, or a component's name. */
  file: string;
  /** The function or step that failed. */
  location: string;
  /** A sentence, or the caught value as `errorRecord` or JSON text gives it. */
  message?: string | ErrorRecord;
};

/** Reports a caught error. Returns at once and never throws; nobody waits for it. */
export function recordAppError({ file, location, message }: AppErrorRecord): void {
  void quietly(() => {
    const cause = typeof message === 'object' ? JSON.stringify(message) : message;
    const error = namedError('AppError', [`${file} ${location}`, cause].filter(Boolean).join(': '));
    monitoring.recordError(error);
    void crashReporting.recordError(error);
  });
}

/** What is told of a rejected request. */
export type RejectedRequestReport = {
  type: string;
  error: { message: string; code: string };
  meta: { aborted: boolean; rejectedWithValue: boolean };
};

export type ErrorReporterAgent = (report: RejectedRequestReport) => void;

export const newRelicAgent: ErrorReporterAgent = ({ type, error, meta }) =>
  monitoring.recordEvent('RejectedRequest', type, { ...error, ...meta });

export const crashlyticsAgent: ErrorReporterAgent = ({ type, error }) =>
  void crashReporting.recordError(namedError('RejectedRequest', `${type}: ${error.code} ${error.message}`));

/** Hands each report to its agents in turn; one that fails doesn't keep it from the next. */
export class ErrorReporter {
  constructor(private readonly agents: readonly ErrorReporterAgent[]) {}

  reportError(report: RejectedRequestReport): void {
    for (const agent of this.agents) void quietly(() => agent(report));
  }
}

function namedError(name: string, message: string) {
  const error = new Error(message);
  error.name = name;
  return error;
}
