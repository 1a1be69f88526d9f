import { useFetch } from '../use-fetch';
import { fetchPhotoAddress } from './stored-photos';

interface PhotoOwner {
  /** Missing until the record is known. For another record the address is fetched again, even under the same name. */
  _id: string;
  /** The photo's name in the file storage. */
  picture?: string;
}

/** Where a record's photo can be seen, once that is known. Another record's photo never stands in for it. */
export function useStoredPhoto({ _id, picture }: Partial<PhotoOwner> = {}): string | undefined {
  const { data } = useFetch({
    queryKey: ['photo', _id, picture],
    enabled: Boolean(_id && picture),
    async queryFn({ readFrom }) {
      const address = await fetchPhotoAddress(readFrom, String(picture));
      if (!address) throw new Error(`Nobody knows where the photo ${picture} can be seen`);
      return address;
    },
  });
  return data;
}
