/**
 * Turns the rounds measured for each build into a printed table of medians, ranges and aims.
 * `printTable` has `cell` apply a line's `value` to each round before taking the median, so a
 * ratio is worked out per round and not from two medians.
 */
export interface Line<Round> {
  label: string;
  /** The measured value in one round. */
  value(round: Round): number;
  decimals?: number;
  atMost?: number;
  atLeast?: number;
}

function median(values: number[]) {
  const sorted = [...values].sort((a, b) => a - b);
  // Seven values give 3 twice; four give 1.5, so the values at 1 and 2 are averaged. An empty list
  // would give NaN.
  const middle = (sorted.length - 1) / 2;
  return (sorted[Math.floor(middle)]! + sorted[Math.ceil(middle)]!) / 2;
}

function cell<Round>({ value, decimals = 0, atMost, atLeast }: Line<Round>, rounds: Round[]) {
  const values = rounds.map(value);
  const middle = median(values);
  const [shown, min, max] = [middle, Math.min(...values), Math.max(...values)].map(n => n.toFixed(decimals));
  const hasAim = atMost !== undefined || atLeast !== undefined;
  // Compares the unrounded median: 1.704 prints as 1.70 yet misses an aim of 1.7.
  const isMet = middle <= (atMost ?? Infinity) && middle >= (atLeast ?? -Infinity);
  const mark = hasAim ? (isMet ? '✓' : '✗') : ' ';
  return `${mark}${shown!.padStart(6)}${min === max ? '' : ` (${min}–${max})`}`;
}

function aimOf({ atMost, atLeast }: Line<never>): string {
  if (atMost !== undefined) {
    return `≤ ${atMost}`;
  }
  return atLeast === undefined ? '' : `≥ ${atLeast}`;
}

/** Prints the median and the range of each line, with a column for each build. */
export function printTable<Round>(lines: Line<Round>[], builds: { name: string; rounds: Round[] }[]) {
  const header = ['', 'aim', ...builds.map(({ name }) => name)];
  const figures = lines.map(line => [line.label, aimOf(line), ...builds.map(({ rounds }) => cell(line, rounds))]);
  const rows = [header, ...figures];
  const widths = header.map((_, column) => Math.max(...rows.map(row => row[column]!.length)));
  for (const row of rows) {
    console.log(`  ${row.map((text, column) => text.padEnd(widths[column]!)).join('   ')}`.trimEnd());
  }
}
