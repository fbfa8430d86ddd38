const START_OF_PICTURE = 0xda;
const NOTES = 0xe1;

/** A JPEG without what the camera noted beside the picture: the place, the time, the device. */
export function withoutExif(file: Uint8Array) {
  if (file[0] !== 0xff || file[1] !== 0xd8) return file;
  const kept = new Uint8Array(file.length);
  kept.set(file.subarray(0, 2));
  let length = 2;
  const keep = (part: Uint8Array) => {
    kept.set(part, length);
    length += part.length;
  };
  let at = 2;
  while (at + 4 <= file.length && file[at] === 0xff && file[at + 1] !== START_OF_PICTURE) {
    const end = at + 2 + file[at + 2] * 256 + file[at + 3];
    if (file[at + 1] !== NOTES) keep(file.subarray(at, end));
    at = end;
  }
  keep(file.subarray(at));
  return kept.subarray(0, length);
}
