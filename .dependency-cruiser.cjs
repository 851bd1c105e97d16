/**
 * Rules on who may import whom under src, drawn from the order of this list. Each folder but the
 * last gets a rule against those to its right, so for ui the forbidden path is
 * ^src/(app|features|showcase)/. Moving a name here therefore changes what several folders may
 * import.
 */
const layers = ['platform', 'core', 'state', 'ui', 'app', 'features', 'showcase'];

/** A folder may use itself and those to its left. */
const layerRules = layers.slice(0, -1).map((layer, index) => ({
  name: `${layer}-stays-below`,
  comment: `src/${layer} may not import from a folder to its right`,
  severity: 'error',
  from: {path: `^src/${layer}/`},
  to: {path: `^src/(${layers.slice(index + 1).join('|')})/`},
}));

// The rule made for app is dropped because narrower ones take its place: app/navigation may import
// features, and App.tsx the showcase. A cycle counts only if none of its imports is type-only.
module.exports = {
  forbidden: [
    {
      name: 'no-cycles',
      severity: 'error',
      from: {},
      to: {circular: true, viaOnly: {dependencyTypesNot: ['type-only']}},
    },
    ...layerRules.filter(rule => rule.name !== 'app-stays-below'),
    {
      name: 'app-reaches-screens-through-the-navigators',
      severity: 'error',
      from: {path: '^src/app/', pathNot: '^src/app/navigation/'},
      to: {path: '^src/features/'},
    },
    {
      name: 'only-the-start-opens-the-showcase',
      severity: 'error',
      from: {path: '^src/', pathNot: '^src/(showcase/|app/App\\.tsx$)'},
      to: {path: '^src/showcase/'},
    },
    {
      name: 'app-is-apart-from-server',
      severity: 'error',
      from: {path: '^src/', pathNot: '\\.test\\.tsx?$'},
      to: {path: '^(server|e2e)/'},
    },
  ],
  options: {
    doNotFollow: {path: 'node_modules'},
    tsPreCompilationDeps: true,
    tsConfig: {fileName: 'tsconfig.json'},
    enhancedResolveOptions: {extensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.js', '.json']},
  },
};
