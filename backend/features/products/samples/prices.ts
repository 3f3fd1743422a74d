/** Rounds to a realistic asking price: 340.000 rather than 341.817. */
export const roundPrice = (price: number) => {
  const step = 10 ** Math.max(3, Math.floor(Math.log10(price)) - 1);
  return Math.max(step, Math.round(price / step) * step);
};
