/** The mean of the middle half, so that neither outliers count nor how coarsely a browser's clock ticks. */
export function midMean(values: readonly number[]): number {
  const quarter = values.length >> 2;
  const middle = [...values].sort((a, b) => a - b).slice(quarter, values.length - quarter);
  return middle.reduce((sum, one) => sum + one, 0) / middle.length;
}
