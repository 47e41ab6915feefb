/** From the slider's 0 to 200 to the service's 0.5 to -0.5, which keeps two decimals. */
export function convertToBackendValue(sliderValue: number): number {
  return Number((0.5 - sliderValue / 200).toFixed(2));
}

export function convertToFrontendValue(serverValue: number): number {
  return Math.round(200 * (0.5 - serverValue));
}
