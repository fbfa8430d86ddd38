/*
 * Builds the badge's SVG text once, when the module loads, and draws it at the size asked for.
 */
import { gradient, lines, seal, shapes, svg } from '../drawings';
import { Markup } from '../Markup';

/**
 * The fill refers to the gradient by its id, so both must change together. The check comes last to
 * lie on the seal.
 */
const badge = svg(
  24,
  24,
  gradient('brand', '#FFDB7D', '#D49900') +
    `<path d="${seal}" fill="url(#brand)"/>` +
    lines(shapes.check, 'white', 2.2),
);

export const BrandBadgeIcon = ({ width = 16, height = 16 }: { width?: number; height?: number }) => (
  <Markup xml={badge} width={width} height={height} />
);
