// Files that several processes need, and the first one makes for all.
const {
  closeSync,
  existsSync,
  mkdirSync,
  openSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} = require('fs');
const { dirname } = require('path');

const claimOf = (file) => `${file}.busy`;
/** Whoever has taken longer was ended. */
const LONGEST_MS = 30_000;

/** How it is with a file: "made", "busy" while somebody else makes it, or "ours" to make. */
exports.stateOf = (file) => {
  if (existsSync(file)) return 'made';
  const claim = claimOf(file);
  mkdirSync(dirname(file), { recursive: true });
  try {
    closeSync(openSync(claim, 'wx'));
    return 'ours';
  } catch (error) {
    if (error.code !== 'EEXIST') throw error;
  }
  const { mtimeMs = Date.now() } = statSync(claim, { throwIfNoEntry: false }) ?? {};
  return Date.now() - mtimeMs > LONGEST_MS ? 'ours' : 'busy';
};

/** Without content it couldn't be made, and the next one tries. */
exports.finish = (file, content) => {
  if (content !== undefined) {
    const unfinished = `${file}.${process.pid}`;
    writeFileSync(unfinished, content);
    renameSync(unfinished, file);
  }
  rmSync(claimOf(file), { force: true });
};
