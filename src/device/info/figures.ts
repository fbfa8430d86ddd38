const UNITS = ['bytes', 'KiB', 'MiB', 'GiB', 'TiB', 'PiB', 'EiB', 'ZiB', 'YiB'];

/** A number of bytes in its largest unit: "1.4" "GiB", "14" "MiB". */
export function sized(bytes: number, description: string) {
  let value = Math.trunc(bytes) || 0;
  let step = 0;
  while (value >= 1024 && step < UNITS.length - 1) {
    value /= 1024;
    step += 1;
  }
  return { value: value.toFixed(step > 0 && value < 10 ? 1 : 0), unit: UNITS[step], description };
}
