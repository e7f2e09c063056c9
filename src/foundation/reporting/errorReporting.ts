import * as crashReporting from '#/platform/crashReporting';
import * as monitoring from '#/platform/monitoring';
import { quietly } from '#/platform/quietly';
import * as realUserMonitoring from '#/platform/realUserMonitoring';
import { errorRecord } from './errorRecord';

export type AppErrorRecord = {
  /** The reporting file without its extension, or a component's name. */
  file: string;
  /** The function or step that failed. */
  location: string;
  /** A sentence, or the caught value as it is. */
  message?: unknown;
};

/** Reports a caught error. Returns immediately and never throws. */
export function recordAppError({ file, location, message }: AppErrorRecord): void {
  void quietly(() => {
    const cause = message === undefined ? '' : `: ${textOf(message)}`;
    const error = namedError('AppError', `${file} ${location}${cause}`);
    monitoring.recordError(error);
    void crashReporting.recordError(error);
  });
}

/** Reports a caught value to monitoring and real-user monitoring under its own name. Never throws. */
export function reportCaught(caught: unknown, name = 'Error'): void {
  void quietly(() => {
    const { message } = errorRecord(caught);
    const error = namedError(name, typeof message === 'string' ? message : textOf(caught));
    monitoring.recordError(error);
    realUserMonitoring.reportError(error);
  });
}

/** What is reported about a rejected request. */
type RejectedRequestReport = {
  type: string;
  error: { message: string; code: string };
  meta: { aborted: boolean; rejectedWithValue: boolean };
};

type ErrorReporterAgent = (report: RejectedRequestReport) => void;

export const newRelicAgent: ErrorReporterAgent = ({ type, error, meta }) =>
  monitoring.recordEvent('RejectedRequest', type, { ...error, ...meta });

export const crashlyticsAgent: ErrorReporterAgent = ({ type, error }) =>
  void crashReporting.recordError(namedError('RejectedRequest', `${type}: ${error.code} ${error.message}`));

/** Passes each report to all agents, even if one of them fails. */
export class ErrorReporter {
  constructor(private readonly agents: readonly ErrorReporterAgent[]) {}

  reportError(report: RejectedRequestReport): void {
    for (const agent of this.agents) void quietly(() => agent(report));
  }
}

const textOf = (caught: unknown) =>
  typeof caught === 'string' ? caught : JSON.stringify(errorRecord(caught));

function namedError(name: string, message: string) {
  const error = new Error(message);
  error.name = name;
  return error;
}
