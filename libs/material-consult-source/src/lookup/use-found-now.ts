import { latest, useRenewal } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { IStore } from '@mobile/ondra-br-common-components';
import { useState } from 'react';
import type { IProductFound, IProductLookup } from './fetch-product';
import { lookUpAgain } from './product-of-now';

type Found = Partial<IProductFound>;

/** What a scan has found. A page that was left open over night would show the prices of the day before. */
export function useFoundNow(
  found: Found | undefined,
  params?: IProductLookup['params'],
): Found | undefined {
  const Loja = useProfile().store?.Loja;
  const [renewed, setRenewed] = useState<{ of: Found['product']; now: Found }>();
  const [renew] = useState(() =>
    latest(async (isNewest, of: NonNullable<Found['product']>, Loja?: IStore) => {
      const now = await lookUpAgain(of, Loja, params);
      if (now && isNewest()) setRenewed({ of, now });
    }),
  );
  const scanned = found?.product;
  useRenewal(() => scanned && renew(scanned, Loja));
  return scanned && renewed?.of === scanned ? renewed.now : found;
}
