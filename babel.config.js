const {readFileSync} = require('node:fs');

/** Writes the content of a package's file in place of `packageText('path')`: pages of the app's own need it as text. */
const packageText = ({types}) => ({
  visitor: {
    CallExpression(path) {
      if (!path.get('callee').isIdentifier({name: 'packageText'})) return;
      const file = require.resolve(path.node.arguments[0].value);
      path.replaceWith(types.stringLiteral(readFileSync(file, 'utf8')));
    },
  },
});

module.exports = api => {
  api.cache(true);
  return {presets: ['babel-preset-expo'], plugins: [packageText]};
};
