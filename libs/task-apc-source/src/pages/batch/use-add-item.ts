import { fetchOnce, scanProduct } from '@mobile/feature-kit';
import { fetchProduct } from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import { useScanner } from '@mobile/scanner-module-source';
import { COLLECTION_ORIGIN, keyOf } from '../../collection/pre-collection-item';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';

/** Scans a product that isn't on the list yet, and opens its form. */
export function useAddItem(): () => void {
  const { store } = useProfile();
  const { itensToCreation: unsentItems } = useTaskAPC();
  const scanner = useScanner();
  return () =>
    scanProduct(scanner, {
      route: '/task-apc/creation/batch/item',
      lookup: ({ type, value }, handleError) =>
        fetchOnce({ because: 'The item keeps the figures with which it was scanned' }, (readFrom) =>
          fetchProduct(readFrom, {
            type,
            value: String(value),
            store,
            // With the tills' price. The analytics count the look-up among the managers', whoever scans.
            params: { isManager: true, fetchDizezuvu: true },
            handleError,
          }),
        ),
      toData(found, { type, value }) {
        const { product } = found;
        if (product && unsentItems.some((item) => keyOf(item) === keyOf(product))) {
          // Raises, so the form doesn't open.
          scanner.handleError({
            title: 'Produto já adicionado',
            description:
              'Esse produto já se encontra na lista e não pode ser adicionado novamente.',
            type,
            value,
          });
        }
        return { ...found, originPage: COLLECTION_ORIGIN }; // the form saves into the list
      },
    });
}
