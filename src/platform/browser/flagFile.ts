/*
 * Turns a short list of flags into the full data file that an experiment client reads. flagFile
 * merges the flags with the changes, and flagEntry makes a feature and a rollout from each one.
 * typedValue writes the variables as text with a type beside it.
 */
import flags from '#/platform/browser/flags.json';

type Flag = { enabled: boolean; variables?: Record<string, unknown> };

declare global {
  /** Flags that a test changes from their values in `flags.json`, by key. Set them before the app loads. */
  var __flags: Record<string, Flag> | undefined;
}

/** Creates a flag file in the experiment service's format. Every user gets the same decisions. */
export function flagFile(changes: Record<string, Flag> = {}): object {
  // A change replaces the whole flag, so variables it doesn't repeat are gone. Ids follow the
  // position from 1, and a new key comes after the existing ones.
  const entries = Object.entries<Flag>({ ...flags, ...changes }).map(([key, flag], index) =>
    flagEntry(key, flag, String(index + 1)),
  );
  return {
    version: '4',
    revision: '1',
    projectId: 'development',
    accountId: 'development',
    environmentKey: 'development',
    sdkKey: 'development',
    sendFlagDecisions: true,
    anonymizeIP: true,
    botFiltering: false,
    attributes: [],
    audiences: [],
    typedAudiences: [],
    events: [],
    experiments: [],
    groups: [],
    variables: [],
    integrations: [],
    featureFlags: entries.map(({ feature }) => feature),
    rollouts: entries.map(({ rollout }) => rollout),
  };
}

/**
 * The id ties the parts together: flag 3 gets the rollout 3-rollout, the variation 3-variation
 * and, for a variable named limit, the id 3-limit.
 */
function flagEntry(key: string, { enabled, variables = {} }: Flag, id: string) {
  const described = Object.entries(variables).map(([name, value]) => ({
    id: `${id}-${name}`,
    key: name,
    ...typedValue(value),
  }));
  // A disabled flag gets a variation too, with featureEnabled false.
  const variation = {
    id: `${id}-variation`,
    key: enabled ? 'on' : 'off',
    featureEnabled: enabled,
    variables: described.map(({ id, defaultValue }) => ({ id, value: defaultValue })),
  };
  return {
    feature: { id, key, rolloutId: `${id}-rollout`, experimentIds: [], variables: described },
    rollout: {
      id: `${id}-rollout`,
      experiments: [
        {
          id: `${id}-rule`,
          key: `${id}-rule`,
          layerId: `${id}-rollout`,
          status: 'Running',
          audienceIds: [],
          forcedVariations: {},
          trafficAllocation: [{ entityId: variation.id, endOfRange: 10000 }],
          variations: [variation],
        },
      ],
    },
  };
}

/**
 * Default values are text whatever their type: 3 becomes the double "3", and a list or object
 * becomes a JSON string.
 */
function typedValue(value: unknown) {
  if (typeof value === 'string') return { type: 'string', defaultValue: value };
  if (typeof value === 'boolean') return { type: 'boolean', defaultValue: String(value) };
  if (typeof value === 'number') return { type: 'double', defaultValue: String(value) };
  return { type: 'string', subType: 'json', defaultValue: JSON.stringify(value) };
}
