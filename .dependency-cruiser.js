/** The app's rooms, from the top of the house down: each imports itself and what stands below it. */
const rooms = [
  'shell',
  'features',
  'ui',
  'ui/icons',
  'analytics',
  'navigation',
  'state',
  'foundation',
  'platform',
];

/** The areas of the features, from the top down; the order of the rooms holds among them too. */
const areas = [
  'order-status',
  'localization',
  'menu',
  'loyalty',
  'account',
  'checkout',
  'cart',
  'pizza-builder',
  'wings',
  'deals',
  'product-cards',
  'product-options',
  'payments',
  'marketing',
  'builder-parts',
];

const never = (name, from, to, comment) => ({ name, severity: 'error', comment, from, to });

/** Type-only imports are gone by the time the rules look, so they are free. Tests run on the assembled app. */
const roomGoesDown = (room, place) =>
  never(
    `${room.replace('/', '-')}-goes-down`,
    { path: `^src/${room}/`, pathNot: '[.]test[.]tsx?$' },
    { path: '^src/', pathNot: `^src/(${rooms.slice(place).join('|')})/` },
    'Move what both rooms need to the lower one.',
  );

const areaGoesDown = (area, place) =>
  never(
    `${area}-goes-down`,
    { path: `^src/features/${area}/`, pathNot: '[.]test[.]tsx?$' },
    { path: '^src/features/', pathNot: `^src/features/(${areas.slice(place).join('|')})/` },
    'Move what both areas need to the lower one.',
  );

/** Without a place in the order, an area could import any other. */
const areasInOrder = never(
  'areas-in-order',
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
    ...rooms.map(roomGoesDown),
    ...areas.map(areaGoesDown),
    areasInOrder,
    never(
      'core-leaves-outsiders-alone',
      { path: '^client-core/common-library/.+/', pathNot: '/for-outsiders/|[.]test[.]tsx?$' },
      { path: '^client-core/common-library/for-outsiders/' },
      'What the core itself comes to use moves to its folder.',
    ),
    never(
      'doors-are-for-outsiders',
      { pathNot: '^src/([^/]+Index[.]tsx?$|for-outsiders/)|[.]test[.]tsx?$' },
      { path: '^src/([^/]+Index[.]tsx?$|for-outsiders/)' },
      'These import every room; import the file itself. What the app itself comes to use moves to its room.',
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
