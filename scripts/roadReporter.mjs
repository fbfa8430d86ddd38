// For the test runner: a line of JSON for each road. A file that fails outside its roads bears its own name.
import { relative } from 'node:path';

export default async function* roadReporter(events) {
  for await (const { type, data } of events) {
    const { name, file, skip } = data;
    if ((type !== 'test:pass' && type !== 'test:fail') || skip) continue;
    const road = { name: name === file ? relative('', file) : name, passed: type === 'test:pass' };
    yield `${JSON.stringify(road)}\n`;
  }
}
