import type { Point, Sketch } from './types';

export interface Pixel {
  x: number;
  y: number;
}

export interface Sight {
  width: number;
  height: number;
  metresPerPixel: number;
  toPixel: (point: Point) => Pixel;
}

const LAND = ['#E3F0E4', '#F1F3E4', '#E2EEEC', '#EBF4EA', '#F3F0E8'];
const WATER = '#BFE0F2';
const BORDER = 'white';
const GRID = 'rgba(58, 140, 116, 0.12)';

const LONGEST_SCALE = 80;

/** From this near the rivers' courses would be off by half the screen. */
export const isClose = ({ metresPerPixel }: Sight): boolean => metresPerPixel < 2.5;

/** A round distance in metres that is a short line on the map. */
export function scaleOf({ metresPerPixel }: Sight): number {
  const longest = LONGEST_SCALE * metresPerPixel;
  const power = 10 ** Math.floor(Math.log10(longest));
  return power * ([5, 2].find(times => times * power <= longest) ?? 1);
}

export function outlineOf(pieces: Point[][], { toPixel }: Sight): Path2D {
  const path = new Path2D();
  for (const piece of pieces) {
    piece.map(toPixel).forEach(({ x, y }, index) => (index ? path.lineTo(x, y) : path.moveTo(x, y)));
    path.closePath();
  }
  return path;
}

/** Land, borders and water. */
export function drawSketch(pen: CanvasRenderingContext2D, { districts, sea, rivers }: Sketch, sight: Sight): void {
  Object.assign(pen, { lineCap: 'round', lineJoin: 'round', lineWidth: 4, strokeStyle: BORDER });
  districts.forEach(({ land }, index) => {
    const outline = outlineOf(land, sight);
    // The fill covers the lines between the pieces, and leaves the one around them all.
    pen.stroke(outline);
    pen.fillStyle = LAND[index % LAND.length]!;
    pen.fill(outline);
  });
  pen.fillStyle = WATER;
  pen.fill(outlineOf(sea, sight));

  if (isClose(sight)) {
    drawGrid(pen, sight, districts[0]!);
    return;
  }
  pen.strokeStyle = WATER;
  for (const { width, course } of rivers) {
    pen.lineWidth = Math.max(1, width / sight.metresPerPixel);
    pen.stroke(curveAlong(course.map(sight.toPixel)));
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

/** Fixed to the ground, so that a move shows where nothing else is in sight. */
function drawGrid(pen: CanvasRenderingContext2D, sight: Sight, origin: Point): void {
  const step = scaleOf(sight) / sight.metresPerPixel;
  const corner = sight.toPixel(origin);
  pen.fillStyle = GRID;
  for (let x = corner.x % step; x < sight.width; x += step) {
    pen.fillRect(Math.round(x), 0, 1, sight.height);
  }
  for (let y = corner.y % step; y < sight.height; y += step) {
    pen.fillRect(0, Math.round(y), sight.width, 1);
  }
}
