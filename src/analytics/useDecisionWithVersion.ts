import { compareVersions } from '#/foundation/compareVersions';
import { type Decision, useDecision } from '#/platform/experiments';
import { appVersion } from '#/platform/settings';

/**
 * The decision of a feature flag. The flag's variables can limit it to one app version, or to that version and later
 * ones.
 */
export function useDecisionWithVersion(flagKey: string): [Decision] {
  const [decision] = useDecision(flagKey);
  return [{ ...decision, enabled: decision.enabled && isMeant(decision.variables) }];
}

function isMeant({ target_version, minimum_version }: Decision['variables']): boolean {
  const againstTarget = compareAppWith(target_version);
  return againstTarget === undefined ? (compareAppWith(minimum_version) ?? 0) >= 0 : againstTarget === 0;
}

/** Below 0 when the app is older; undefined when the variable names no version. */
function compareAppWith(version: unknown): number | undefined {
  const number = versionToNum(version);
  if (!number) return undefined;
  if (typeof version !== 'string' || !version.includes('.')) return versionToNum(appVersion) - number;
  const difference = compareVersions(appVersion, version);
  return Number.isNaN(difference) ? undefined : difference;
}

/** Flags may name a version by its digits alone: 6017 for 6.0.17. */
const versionToNum = (version: unknown): number =>
  typeof version === 'number' ? version : parseInt(String(version).replaceAll('.', ''), 10);
