const value = String.raw`("(?:[^"\\]|\\.)*"|'[^']*'|[^\s"'&,;})]+)`;

const secrets = [
  // Finds a secret by its name, in JSON, a form, a query or plain text.
  new RegExp(
    String.raw`((?:access|refresh|token|password|secret|api_?key)\w*["']?\s*(?:[:=]|%3D)\s*)${value}`,
    'gi',
  ),
  /((?:bearer|jwt|token)\s+)[\w.~+/=-]{16,}/gi,
  /()\beyJ[\w-]+\.[\w-]+\.[\w-]*/g,
];

/** Removes tokens, passwords and keys from a text before it leaves the device. */
export function withoutSecrets(text: string): string {
  return secrets.reduce((cleaned, secret) => cleaned.replace(secret, '$1[hidden]'), text);
}
