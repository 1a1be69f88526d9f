/** Gives nothing if the text is no token. The services check the signature and the expiry, not the app. */
export function decodeJwt<Payload>(token: string): Payload | undefined {
  const parts = token.split('.');
  if (parts.length !== 3) return undefined;
  try {
    const base64 = parts[1]?.replace(/-/g, '+').replace(/_/g, '/').replace(/=+$/, '') ?? '';
    const binary = atob(base64);
    const bytes = new Uint8Array(binary.length);
    for (let at = 0; at < binary.length; at++) bytes[at] = binary.charCodeAt(at);
    return JSON.parse(new TextDecoder().decode(bytes));
  } catch {
    return undefined;
  }
}
