import { decodeJwt } from '@mobile/platform';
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
    /** What a user lacks is left out or null. That holds for all members below. */
    defaultStore?: IStore | null;
    managerStores?: string[] | null;
    managerRegions?: { id: number }[] | null;
    directorFlags?: { id: number }[] | null;
    /** The user's rights, by their texts in `PERMISSIONS`. */
    roles?: string[] | null;
  };
}

/** Modules that are built elsewhere expect the payload within a record. */
export interface IDecodedToken {
  payload: ITokenPayload;
}

export function decodeToken(token: string): IDecodedToken | undefined {
  const payload = decodeJwt<ITokenPayload>(token);
  return payload && { payload };
}
