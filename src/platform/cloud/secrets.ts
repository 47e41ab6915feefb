const value = String.raw`("(?:[^"\\]|\\.)*"|'[^']*'|[^\s"'&,;})]+)`;

const secrets = [
  // A secret that its name gives away, in JSON, in a form, in a query or in plain words.
  new RegExp(
    String.raw`((?:access|refresh|token|password|secret|api_?key)\w*["']?\s*(?:[:=]|%3D)\s*)${value}`,
    'gi',
  ),
  /((?:bearer|jwt|token)\s+)[\w.~+/=-]{16,}/gi,
  /()\beyJ[\w-]+\.[\w-]+\.[\w-]*/g,
];

/** Takes tokens, passwords and keys out of a text that is about to leave the device. */
export function withoutSecrets(text: string): string {
  return secrets.reduce((cleaned, secret) => cleaned.replace(secret, '$1[hidden]'), text);
}
