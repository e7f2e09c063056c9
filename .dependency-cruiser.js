/**
 * Who may import whom: shell → features → ui → icons → foundation → platform and the packages.
 * Type-only imports are gone by the time these rules look, so they are free.
 */
const doors = '^src/(components|orderingComponents|hooks|utils|constants|stateStore)Index[.]tsx?$';
const shellHooks = '^src/shell/hooks/';
const shellLeaves = `${shellHooks}|^src/shell/store/|^src/shell/(navigationRef|splashRoute)[.]ts$`;

const never = (name, from, to, comment) => ({ name, severity: 'error', comment, from, to });

module.exports = {
  forbidden: [
    never('no-cycle', {}, { circular: true }, 'Two modules that need each other share a leaf instead.'),
    never('no-unresolved', {}, { couldNotResolve: true }),
    never(
      'packages-know-no-app',
      { path: '^(client-core|payment-sdk|wallet-pay-bridge|mock-server)/' },
      { path: '^(src|tests)/' },
    ),
    never(
      'core-stands-alone',
      { path: '^client-core/', pathNot: '[.]test[.]tsx?$' },
      { path: '^(payment-sdk|wallet-pay-bridge|mock-server)/' },
    ),
    never(
      'packages-by-their-index',
      { pathNot: '^client-core/' },
      { path: '^client-core/common-library/', pathNot: '^client-core/common-library/index[.]ts$' },
    ),
    never(
      'app-without-mock-data',
      { path: '^src/', pathNot: '[.]test[.]tsx?$' },
      { path: '^(mock-server|tests)/' },
    ),
    never('platform-is-the-floor', { path: '^src/platform/' }, { path: '^src/', pathNot: '^src/platform/' }),
    never(
      'foundation-goes-down',
      { path: '^src/foundation/' },
      { path: '^src/', pathNot: '^src/(foundation|platform)/' },
    ),
    never(
      'icons-go-down',
      { path: '^src/ui/icons/' },
      { path: '^src/', pathNot: '^src/(ui/icons|foundation|platform)/' },
    ),
    never('ui-goes-down', { path: '^src/ui/' }, { path: '^src/(features|shell)/', pathNot: shellHooks }),
    never('features-go-down', { path: '^src/features/' }, { path: '^src/shell/', pathNot: shellLeaves }),
    never(
      'doors-are-for-screens',
      {
        path: '^src/',
        pathNot: `${doors}|^src/(features|shell)/.*(Screen|Navigator|App)[.]tsx$|[.]test[.]tsx?$`,
      },
      { path: doors },
      'The index modules import every room; import the file itself.',
    ),
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '(^|/)(node_modules|build|android|[.]expo)/' },
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: false,
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'node', 'default', 'react-native'],
      extensions: ['.ts', '.tsx', '.js', '.jsx', '.json', '.web.ts', '.web.tsx'],
    },
  },
};
