/** The folders of `src`, in the order of README.md: each may only import itself and those above it in this list. */
const folders = [
  'platform',
  'foundation',
  'state',
  'navigation',
  'analytics',
  'ui/icons',
  'ui',
  'features',
  'shell',
];

/** The same for the areas of the features. */
const areas = [
  'builder-parts',
  'marketing',
  'payments',
  'product-options',
  'product-cards',
  'deals',
  'wings',
  'pizza-builder',
  'cart',
  'checkout',
  'account',
  'loyalty',
  'menu',
  'localization',
  'order-status',
];

const never = (name, from, to, comment) => ({ name, severity: 'error', comment, from, to });

/** Type-only imports are gone by the time the rules look, so they are free. Tests run on the assembled app. */
const folderInOrder = (folder, place) =>
  never(
    `${folder.replace('/', '-')}-in-order`,
    { path: `^src/${folder}/`, pathNot: '[.]test[.]tsx?$' },
    { path: '^src/', pathNot: `^src/(${folders.slice(0, place + 1).join('|')})/` },
    'Move what both folders need to the one that is higher in the list.',
  );

const areaInOrder = (area, place) =>
  never(
    `${area}-in-order`,
    { path: `^src/features/${area}/`, pathNot: '[.]test[.]tsx?$' },
    { path: '^src/features/', pathNot: `^src/features/(${areas.slice(0, place + 1).join('|')})/` },
    'Move what both areas need to the one that is higher in the list.',
  );

/** Without a place in the order, an area could import any other. */
const everyAreaListed = never(
  'every-area-listed',
  { path: '^src/features/', pathNot: `^src/features/(${areas.join('|')})/` },
  {},
  'Give the area its place in the order.',
);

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
    ...folders.map(folderInOrder),
    ...areas.map(areaInOrder),
    everyAreaListed,
    never(
      'core-leaves-outsiders-alone',
      { path: '^client-core/common-library/.+/', pathNot: '/for-outsiders/|[.]test[.]tsx?$' },
      { path: '^client-core/common-library/for-outsiders/' },
      'What the core itself comes to use moves to its folder.',
    ),
    never(
      'indexes-are-for-outsiders',
      { pathNot: '^src/([^/]+Index[.]tsx?$|for-outsiders/)|[.]test[.]tsx?$' },
      { path: '^src/([^/]+Index[.]tsx?$|for-outsiders/)' },
      'These import the whole app; import the file itself. What the app itself comes to use moves to its folder.',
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
