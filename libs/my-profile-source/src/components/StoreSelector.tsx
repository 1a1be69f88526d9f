import { useNavigation } from '@mobile/feature-kit';
import { type ISelectedStore, MODULES_STATUS } from '@mobile/ondra-br-common-components';
import { XStoreSelector } from '@team_tovi/kelpa';
import { useProfile } from '../contexts/use-profile';

/** "B031 ∙ Tambaú", or only "B031" for a new store without a name. */
export const storeLabel = ({ Loja }: ISelectedStore): string =>
  [Loja.id, Loja.Nome].filter(Boolean).join(' ∙ ');

/** Shows the chosen store, and leads to the choice of another. */
export function StoreSelector({ size, logo }: { size: 's' | 'm'; logo: string }) {
  const { store, handleAnalytics } = useProfile();
  const { push } = useNavigation();
  return (
    <XStoreSelector
      size={size}
      label={store ? storeLabel(store) : 'Selecionar loja'}
      logo={logo}
      disabled={!MODULES_STATUS.store_selector}
      onClick={() => {
        handleAnalytics('STORE_SELECTOR');
        push('/my-profile/store/flag');
      }}
    />
  );
}
