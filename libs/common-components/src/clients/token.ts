import type { IStore } from '../models';

/** What the app reads of the access token's payload; other members are carried along. */
export interface ITokenPayload {
  /** Seconds since 1970. */
  iat: number;
  email: string;
  meta_data?: {
    user?: {
      name?: string;
      /** The directory login. */
      ad?: string;
      email?: string;
      userPrincipalName?: string;
      /** The CPF. */
      employeeID?: string;
      department?: string;
      title?: string;
    };
    defaultStore?: IStore;
    managerStores?: string[];
    managerRegions?: { id: number }[];
    directorFlags?: { id: number }[];
    /** Functionality texts, as in `PERMISSIONS`. */
    roles?: string[];
  };
}

export interface IDecodedToken {
  payload: ITokenPayload;
}

/** Reads the payload and examines neither signature nor expiry; nothing for a text that is no token. */
export function decodeToken(token: string): IDecodedToken | undefined {
  const parts = token.split('.');
  if (parts.length !== 3) return undefined;
  try {
    const base64 = parts[1]?.replace(/-/g, '+').replace(/_/g, '/').replace(/=+$/, '') ?? '';
    const bytes = Uint8Array.from(atob(base64), (char) => char.charCodeAt(0));
    return { payload: JSON.parse(new TextDecoder().decode(bytes)) };
  } catch {
    return undefined;
  }
}
