/*
 * Transpiles each script for ES2019 and for ESNext: newer syntax would be rewritten for the older
 * target and differ.
 */
import {ScriptTarget, transpileModule} from 'typescript';

import {pdfScripts} from './pdfScripts';

it.each(Object.entries(pdfScripts))('writes nothing into %s that a tablet of 2019 can’t read', (_name, script) => {
  const written = (target: ScriptTarget) => transpileModule(script, {compilerOptions: {target}}).outputText;
  expect(written(ScriptTarget.ES2019)).toBe(written(ScriptTarget.ESNext));
});
