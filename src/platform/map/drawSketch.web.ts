import type { Point, Sketch } from './types';

export interface Pixel {
  x: number;
  y: number;
}

export interface Viewport {
  width: number;
  height: number;
  metresPerPixel: number;
  toPixel: (point: Point) => Pixel;
}

const LAND = ['#E3F0E4', '#F1F3E4', '#E2EEEC', '#EBF4EA', '#F3F0E8'];
const WATER = '#BFE0F2';
const BORDER = 'white';
const GRID = 'rgba(58, 140, 116, 0.12)';

const MAX_SCALE_BAR_PX = 80;

/** At this zoom the approximate rivers would be off by half a screen. */
export const isZoomedIn = ({ metresPerPixel }: Viewport): boolean => metresPerPixel < 2.5;

/** The largest round distance that fits the scale bar. */
export function scaleBarMetres({ metresPerPixel }: Viewport): number {
  const longest = MAX_SCALE_BAR_PX * metresPerPixel;
  const power = 10 ** Math.floor(Math.log10(longest));
  return power * ([5, 2].find(times => times * power <= longest) ?? 1);
}

export function outlineOf(pieces: Point[][], { toPixel }: Viewport): Path2D {
  const path = new Path2D();
  for (const piece of pieces) {
    piece.map(toPixel).forEach(({ x, y }, index) => (index ? path.lineTo(x, y) : path.moveTo(x, y)));
    path.closePath();
  }
  return path;
}

/** Land, borders and water. */
export function drawSketch(
  ctx: CanvasRenderingContext2D,
  { districts, sea, rivers }: Sketch,
  viewport: Viewport,
): void {
  Object.assign(ctx, { lineCap: 'round', lineJoin: 'round', lineWidth: 4, strokeStyle: BORDER });
  districts.forEach(({ land }, index) => {
    const outline = outlineOf(land, viewport);
    // Filling after the stroke hides the inner edges and leaves only the outer border.
    ctx.stroke(outline);
    ctx.fillStyle = LAND[index % LAND.length]!;
    ctx.fill(outline);
  });
  ctx.fillStyle = WATER;
  ctx.fill(outlineOf(sea, viewport));

  if (isZoomedIn(viewport)) {
    drawGrid(ctx, viewport, districts[0]!);
    return;
  }
  ctx.strokeStyle = WATER;
  for (const { width, course } of rivers) {
    ctx.lineWidth = Math.max(1, width / viewport.metresPerPixel);
    ctx.stroke(curveAlong(course.map(viewport.toPixel)));
  }
}

function curveAlong(bends: Pixel[]): Path2D {
  const path = new Path2D();
  bends.forEach(({ x, y }, index) => {
    const next = bends[index + 1] ?? { x, y };
    path.quadraticCurveTo(x, y, (x + next.x) / 2, (y + next.y) / 2);
  });
  return path;
}

/** Anchored to the map, so that panning is visible when nothing else is in view. */
function drawGrid(ctx: CanvasRenderingContext2D, viewport: Viewport, origin: Point): void {
  const step = scaleBarMetres(viewport) / viewport.metresPerPixel;
  const corner = viewport.toPixel(origin);
  ctx.fillStyle = GRID;
  for (let x = corner.x % step; x < viewport.width; x += step) {
    ctx.fillRect(Math.round(x), 0, 1, viewport.height);
  }
  for (let y = corner.y % step; y < viewport.height; y += step) {
    ctx.fillRect(0, Math.round(y), viewport.width, 1);
  }
}
