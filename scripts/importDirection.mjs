import path from 'node:path';
import { fileURLToPath } from 'node:url';

const src = fileURLToPath(new URL('../src', import.meta.url));

const segmentsOf = file => path.relative(src, file).split(path.sep);

/** A screen offers others only its main file, and an area's other files are for that area. */
function isPrivate(target, importer) {
  const [root, area, folder, file] = target;
  if (!root.startsWith('screens') || !importer[0].startsWith('screens')) {
    return false;
  }
  const isSameArea = root === importer[0] && area === importer[1];
  const isInScreen = file !== undefined && /^[A-Z]/.test(folder);
  return isInScreen ? file !== folder && !(isSameArea && folder === importer[2]) : !isSameArea;
}

/** A lint rule that resolves each import, deferred ones too. Its option lists the layers of `src`, top first. */
export const importDirection = {
  meta: {
    schema: [{ type: 'array' }],
    messages: {
      upwards: 'Imports run downwards: {{ order }}.',
      private: "Don't import another screen's or area's internals: move what both need to a shared folder.",
    },
  },
  create({ filename, options: [layers], report }) {
    const importer = segmentsOf(filename);
    const layerOf = ([folder]) => layers.findIndex(folders => folders.includes(folder));

    function check({ source }) {
      const name = source?.value;
      if (typeof name !== 'string' || !/^(@\/|\.)/.test(name)) {
        return;
      }
      const target = segmentsOf(
        name.startsWith('@/') ? path.join(src, name.slice(2)) : path.join(filename, '..', name),
      );
      if (layerOf(target) >= 0 && layerOf(target) < layerOf(importer)) {
        report({ node: source, messageId: 'upwards', data: { order: layers.map(([folder]) => folder).join(' > ') } });
      } else if (isPrivate(target, importer)) {
        report({ node: source, messageId: 'private' });
      }
    }

    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportAllDeclaration: check,
      ExportNamedDeclaration: check,
      'CallExpression[callee.name="require"]': node => check({ source: node.arguments[0] }),
    };
  },
};
