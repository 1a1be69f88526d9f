import { useMemo } from 'react';
import type { From } from '../ask';
import { useAnswer } from '../use-answer';
import { addressOfPhoto } from './stored-photos';

interface PhotoOwner {
  _id: string;
  /** The photo's name in the file storage. */
  picture?: string;
}

/**
 * The address at which a record's photo can be seen, once it is known. The photo of another record never stands in for
 * it.
 */
export function useStoredPhoto({ _id, picture }: Partial<PhotoOwner> = {}): string | undefined {
  const ask = useMemo(() => {
    if (!_id || !picture) return undefined;
    return async (from: From) => {
      const address = await addressOfPhoto(from, picture);
      if (!address) throw new Error(`Nobody knows where the photo ${picture} can be seen`);
      return address;
    };
  }, [_id, picture]);
  return useAnswer(ask).answer;
}
