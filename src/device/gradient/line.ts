type Point = { x: number; y: number };

/**
 * Where a gradient of this angle (0 runs upwards, 90 to the right, 180 downwards) starts and ends in a box, as
 * shares of its sides. As in CSS, the corners that the line points at get the pure first and last colour.
 */
export function gradientLine(angle: number, width: number, height: number): { start: Point; end: Point } {
  const radians = (angle * Math.PI) / 180;
  const across = Math.sin(radians);
  const down = -Math.cos(radians);
  const half = (Math.abs(width * across) + Math.abs(height * down)) / 2;
  const x = width ? (across * half) / width : 0;
  const y = height ? (down * half) / height : 0;
  return { start: { x: 0.5 - x, y: 0.5 - y }, end: { x: 0.5 + x, y: 0.5 + y } };
}
