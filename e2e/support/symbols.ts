// Node.js has them, but not the world that Jest makes for each test file: without them the browser's driver can't click in
// a frame that has a process of its own.
for (const name of ['dispose', 'asyncDispose']) {
  if (!(name in Symbol)) Object.defineProperty(Symbol, name, {value: Symbol.for(`nodejs.${name}`)});
}
