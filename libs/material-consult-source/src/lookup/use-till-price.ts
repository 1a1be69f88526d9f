import type { IDizezuvuPrice } from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';
import type { IProductFound } from './fetch-product';

type Found = Partial<Pick<IProductFound, 'dizezuvu' | 'tills'>>;

/** The price record of a product on screen. A price that the tills tell late takes its place in it. */
export function useTillPrice({ dizezuvu, tills }: Found = {}): IDizezuvuPrice | undefined {
  const [late, setLate] = useState<Found>();
  useEffect(() => {
    let isOpen = true;
    void tills?.then((price) => {
      if (isOpen && price) setLate({ dizezuvu: price, tills });
    });
    return () => {
      isOpen = false;
    };
  }, [tills]);
  return late && late.tills === tills ? late.dizezuvu : dizezuvu;
}
