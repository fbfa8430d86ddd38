/** Where the members of a board stand around its name, in units of the map that holds them. */

/** In degrees, clockwise from the top. */
const BOARD_NODE_ANGLES: Record<number, readonly number[]> = {
  1: [180],
  2: [-60, 120],
  3: [-60, 60, 180],
  4: [-60, 60, -120, 120],
  5: [-36, 36, 108, 180, 252],
};

export const MOST_NODES = 5;
/** Between a node and its label. */
const LABEL_GAP = 4;
const HUB_MARGIN = 5;
const LEAST_HUB = 24;
const LARGEST_HUB = 46.5;
const STEPS = 24;

const within = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value));

export function computeGeom(count: number, width: number, height: number) {
  const angles = BOARD_NODE_ANGLES[count] ?? BOARD_NODE_ANGLES[3];
  const nodeSize = within(0.2 * width, 44, 66);
  const labelW = within(0.36 * width, 78, 120);
  const labelFont = labelW < 92 ? 12 : 13.5;
  const labelH = 2 * Math.ceil(labelFont * 1.18);
  const withLabel = LABEL_GAP + labelH;
  const directions = angles.map((angle) => {
    const radians = (angle * Math.PI) / 180;
    const y = -Math.cos(radians);
    // Of five, the two at the top would have their labels on the hub.
    return { x: Math.sin(radians), y, labelAbove: angles.length === MOST_NODES && y < -0.5 };
  });

  // From the orbit's top to its bottom, with every node and every label.
  const top = (radius: number) =>
    Math.min(
      -radius,
      ...directions.map(({ y, labelAbove }) => y * radius - nodeSize / 2 - (labelAbove ? withLabel : 0)),
    );
  const bottom = (radius: number) =>
    Math.max(
      radius,
      ...directions.map(({ y, labelAbove }) => y * radius + nodeSize / 2 + (labelAbove ? 0 : withLabel)),
    );

  const widest = Math.max(0.0001, ...directions.map(({ x }) => Math.abs(x)));
  let R = 0;
  let tooLarge = Math.max(0, (width / 2 - Math.max(labelW / 2, nodeSize / 2) - 1) / widest);
  for (let step = 0; step < STEPS; step += 1) {
    const middle = (R + tooLarge) / 2;
    if (bottom(middle) - top(middle) <= height) R = middle;
    else tooLarge = middle;
  }

  const nodes = directions.map(({ x, y, labelAbove }) => {
    const dy = y * R;
    const labelTop = labelAbove ? dy - nodeSize / 2 - withLabel : dy + nodeSize / 2 + LABEL_GAP;
    return { dx: x * R, dy, labelTop, labelAbove };
  });
  // The hub keeps away from the nodes and from their labels.
  const distances = nodes.map(({ dx, labelTop }) => {
    const across = Math.max(0, Math.abs(dx) - labelW / 2);
    return Math.hypot(across, Math.max(0, labelTop, -(labelTop + labelH)));
  });
  const clearance = Math.min(R - nodeSize / 2, ...distances);

  return {
    cx: width / 2,
    cy: height / 2 - (top(R) + bottom(R)) / 2,
    R,
    hubR: Math.max(LEAST_HUB, Math.min(clearance - HUB_MARGIN, 0.4 * R, LARGEST_HUB)),
    nodeSize,
    labelW,
    labelH,
    labelFont,
    nodes,
  };
}

/** Long names are set smaller, and small hubs too. */
export function hubTitleSize(title: string, hubR: number) {
  const base = title.length > 18 ? 14 : title.length > 15 ? 16 : 18;
  const fontSize = Math.round(base * within(hubR / LARGEST_HUB, 0.72, 1) * 2) / 2;
  return { fontSize, lineHeight: fontSize * (title.length > 18 ? 1.12 : 1.08) };
}
