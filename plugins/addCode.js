const { CodeGenerator } = require('expo/config-plugins');

/** Adds `newSrc` below the line of a generated source file that matches `anchor`. `withFile` gives access to the file. */
module.exports = (config, withFile, { tag, anchor, newSrc }) =>
  withFile(config, (file) => {
    const place = { tag, anchor, offset: 1, comment: '    //' };
    const { contents } = CodeGenerator.mergeContents({ src: file.modResults.contents, newSrc, ...place });
    file.modResults.contents = contents;
    return file;
  });
