/**
 * Babel plugin: `import { siVisa } from 'simple-icons'` becomes the SVG data of that one mark. The package is a single
 * module of some 3,000 marks, all of which would otherwise be shipped.
 */
module.exports = ({ types: t }) => ({
  name: 'inline-brand-marks',
  visitor: {
    Program(program) {
      for (const statement of program.get('body')) {
        if (!statement.isImportDeclaration() || statement.node.source.value !== 'simple-icons') continue;
        const marks = require('simple-icons');
        const constants = statement.node.specifiers.map(({ imported, local }) => {
          const mark = marks[imported?.name];
          if (!mark) throw statement.buildCodeFrameError('Import marks of simple-icons by their names.');
          const drawing = t.valueToNode({ path: mark.path });
          return t.variableDeclaration('const', [t.variableDeclarator(local, drawing)]);
        });
        statement.replaceWithMultiple(constants);
      }
      program.scope.crawl();
    },
  },
});
