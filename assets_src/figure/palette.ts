/** From light to dark. */
export type Tones = readonly [light: string, base: string, dark: string];

export const hairTones = {
  violet: ['#B678F0', '#7A35C4', '#5A1F9E'],
  black: ['#625B78', '#2F2A3F', '#1D1929'],
  cocoa: ['#B07C60', '#74463A', '#512D26'],
  honey: ['#FFE7A8', '#F7BE58', '#D98E2B'],
  rose: ['#FFC2D9', '#F583AC', '#D25585'],
  silver: ['#F6F4FC', '#CDC6E4', '#9F93C6'],
  sky: ['#B5DEFF', '#62A8F0', '#3B78C9'],
  scarlet: ['#FF8C82', '#DE4450', '#A82A3E'],
  peach: ['#FFC59B', '#F58E6C', '#D2644F'],
  teal: ['#8FE3DA', '#36A8A6', '#1F8087'],
  night: ['#6566B0', '#333574', '#222250'],
  moss: ['#BCE39A', '#68AE62', '#418049'],
  lilac: ['#EBD7FF', '#C4A0F0', '#9870D0'],
  ash: ['#DCC8B8', '#AB9283', '#7F685F'],
  snow: ['#FFFFFF', '#F1F0F8', '#BDBBD6'],
} as const satisfies Record<string, Tones>;

export const eyeTones = {
  amber: ['#FFE08A', '#E88B2E', '#6B2A06'],
  blue: ['#B0E3FF', '#3D8BEA', '#123A7A'],
  green: ['#B9F7DA', '#2FB391', '#0C4F45'],
  violet: ['#E3B8FF', '#9B4DE0', '#3A0F6E'],
  rose: ['#FFC4D8', '#E8588C', '#7A1240'],
  brown: ['#E0B088', '#8F5636', '#3B1D12'],
  red: ['#FFB09C', '#E0343F', '#630C1E'],
  aqua: ['#D6FDFF', '#3FCBE0', '#0E5670'],
  gold: ['#FFF7B8', '#F2C42E', '#7A5208'],
  grey: ['#DDE1EE', '#7F86A3', '#2B2D42'],
} as const satisfies Record<string, Tones>;

export const skinTones = {
  light: ['#FFEBDD', '#FFDCC8', '#F5B79C'],
  pale: ['#FFF6F2', '#FCE5E0', '#EFC0BD'],
  warm: ['#FCDDC2', '#F5C8A4', '#DE9F7A'],
  tan: ['#E8B48A', '#D99E72', '#B87850'],
  deep: ['#B67C5A', '#A26846', '#7F4B35'],
} as const satisfies Record<string, Tones>;
