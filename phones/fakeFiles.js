/* global Buffer */
// The system's files, in a real folder.
const files = require('fs');

const at = (address) => address.replace('file://', '');

module.exports = (documents) => ({
  documentDirectory: `file://${documents}/`,
  FileSystemSessionType: { BACKGROUND: 0, FOREGROUND: 1 },
  EncodingType: { UTF8: 'utf8', Base64: 'base64' },
  getInfoAsync: async (address) => {
    const found = files.statSync(at(address), { throwIfNoEntry: false });
    return { exists: !!found, isDirectory: !!found?.isDirectory(), size: found?.size };
  },
  makeDirectoryAsync: async (address, { intermediates } = {}) =>
    void files.mkdirSync(at(address), { recursive: intermediates }),
  readDirectoryAsync: async (address) => files.readdirSync(at(address)),
  readAsStringAsync: async (address, { encoding = 'utf8', position = 0, length = Infinity } = {}) =>
    files
      .readFileSync(at(address))
      .subarray(position, position + length)
      .toString(encoding),
  moveAsync: async ({ from, to }) => files.renameSync(at(from), at(to)),
  deleteAsync: async (address, { idempotent } = {}) =>
    files.rmSync(at(address), { recursive: true, force: idempotent }),
  getFreeDiskStorageAsync: async () => 5e9,
  getTotalDiskCapacityAsync: async () => 64e9,
  createDownloadResumable: (url, to, _options, tell) => {
    const run = async () => {
      const answer = await globalThis.nodeFetch(url);
      const bytes = Buffer.from(await answer.arrayBuffer());
      files.writeFileSync(at(to), bytes);
      tell({ totalBytesWritten: bytes.length, totalBytesExpectedToWrite: bytes.length });
      return { status: answer.status };
    };
    const stop = async () => {};
    return {
      downloadAsync: run,
      resumeAsync: run,
      savable: () => ({}),
      pauseAsync: stop,
      cancelAsync: stop,
    };
  },
});
