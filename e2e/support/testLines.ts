/** The lines of the test from which this is called: once a step has waited, the stack no longer tells them. */
export const testLines = ({stack = ''} = new Error()) =>
  stack
    .split('\n')
    .filter(line => line.includes('.test.ts'))
    .join('\n');
