const {readFileSync} = require('node:fs');

/**
 * What stands in the code in place of a call. `packageText('path')` is the content of a package's file: pages of the
 * app's own need it as text. `iconText('package')` is a set of icons, one a line: its names, width, height and outline.
 * As code the thousands of icons would have to run at each start.
 */
const textOf = {
  packageText: name => readFileSync(require.resolve(name), 'utf8'),
  iconText: name => {
    const lines = Object.values(require(name)).flatMap(({iconName, icon}) => {
      if (!icon) return [];
      const [width, height, aliases, , outline] = icon;
      const names = [iconName, ...aliases.filter(alias => typeof alias === 'string')];
      return [[names, width, height, [outline].flat().join('')].join('|')];
    });
    return [...new Set(lines)].join('\n');
  },
};

const texts = ({types}) => ({
  visitor: {
    CallExpression(path) {
      const {name} = path.node.callee;
      if (!Object.hasOwn(textOf, name ?? '')) return;
      path.replaceWith(types.stringLiteral(textOf[name](path.node.arguments[0].value)));
    },
  },
});

module.exports = api => {
  api.cache(true);
  return {presets: ['babel-preset-expo'], plugins: [texts]};
};
